# Shared by the scripts that drive the real executable. Source it from the root of the repository.

game=(dotnet artifacts/bin/Billable/debug/Billable.dll)
scratch=$(mktemp -d)
pid=
export XDG_RUNTIME_DIR=${XDG_RUNTIME_DIR:-$scratch} # Where Wayland's library is installed, it prints a complaint without one.
trap '[ -z "$pid" ] || kill -KILL "$pid" 2>/dev/null; rm -rf "$scratch"' EXIT

fail() {
  echo "FAILED: $1" >&2
  tail -n 40 "$scratch"/*/logs/game.log >&2 || true
  exit 1
}

logged() { grep -qs -- "$1" "$data/logs/game.log"; }

await() {
  for _ in $(seq 600); do
    logged "$1" && return
    kill -0 "$pid" 2>/dev/null || break
    sleep 0.1
  done
  fail "the log never said '$1'"
}

start() {
  data=$scratch/$1
  shift
  "${game[@]}" --data-dir "$data" "$@" &
  pid=$!
  await "first frame"
  window=$(xdotool search --onlyvisible --name "Billable Hours" | head -n 1)
}

click() { xdotool mousemove --window "$window" "$1" "$2" click --repeat "${3:-1}" --delay 5 1; }

# Has the Workbench play its arguments as the lines of a script: on a new game, or on the data folder in $kept.
simulate() {
  printf '%s\n' "$@" >"$scratch/script.play"
  dotnet artifacts/bin/Workbench/debug/Workbench.dll play "$scratch/script.play" ${kept:+--data-dir "$kept"} ${taught:+--tutorials}
}

# Plays a new game up to its first fee. The log names the control that the lesson waits for, and the Workbench knows its place.
# A click anywhere dismisses a speaker's line, and the lesson ignores any other click that misses.
follow_first_lesson() {
  local places wanted last x y deadline=$((SECONDS + 400)) tries=0
  local nudges=(0 0 0 -25 25 -50 50) # A lawyer's card is as tall as their talents make it.
  places=$(taught=1 simulate follow) || fail "$places"
  # The words after the fee. The lesson itself may end before or after them, with the next change of money.
  until logged "Tutorial step! Intro_FirstCase 2"; do
    kill -0 "$pid" 2>/dev/null || fail "the game ended during its first lesson"
    wanted=$(sed -n 's/.*Waiting for a click on \([^.]*\).*/\1/p' "$data/logs/game.log" | tail -n 1)
    [ "$SECONDS" -lt "$deadline" ] || fail "the first lesson is stuck at '$wanted'"
    [ "$wanted" = "${last-}" ] || tries=0
    last=$wanted
    read -r _ x y < <(grep -m 1 "^${wanted:-.*} " <<<"$places") || fail "the Workbench never clicked '$wanted'"
    click "$x" $((y + nudges[tries++ % ${#nudges[@]}]))
    sleep 0.5
  done
}

stop() {
  kill -TERM "$pid"
  wait "$pid" || fail "the game exited with $?"
  pid=
  logged "Closed." || fail "the game did not close in order"
  ! logged '\[ERR\]' || fail "errors were logged"
}

refused() {
  local reason=$1 said
  shift
  ! said=$(env -u XDG_CURRENT_DESKTOP timeout 60 "$@" 2>&1) || fail "the game started although $reason"
  [[ $said == *"$reason"* && $said != *$'\n'* ]] || fail "expected one line saying '$reason', not: $said"
}
