# Shared by the scripts that drive the real executable. Source it from the root of the repository.

game=(dotnet artifacts/bin/Billable/debug/Billable.dll)
scratch=$(mktemp -d)
pid=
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
