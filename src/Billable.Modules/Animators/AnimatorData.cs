using Billable.Engine.Animation;

namespace Billable.Modules.Animators;

/// <summary>What the states of one controller do to the nodes below its animator.</summary>
public sealed record AnimatorData(AnimatorController Animator, IReadOnlyList<AnimatorNodeData> NodesData)
{
    public AnimatorNodeData? FindNodeDataByName(string name) => NodesData.FirstOrDefault(node => node.Name == name);

    public bool IsForAnimatorController(AnimatorController controller) => controller.Name == Animator.Name;
}

/// <summary>The nodes that one state switches.</summary>
public sealed record AnimatorNodeData(string Name, params IReadOnlyList<AnimatorNodeData.ChildSetup> Children)
{
    public enum eAction
    {
        Nothing,
        Enable,
        Disable,
    }

    /// <summary>What becomes of every node of one name as the state begins and ends.</summary>
    public sealed record ChildSetup(string ObjectName, eAction OnEnter, eAction OnExit);
}
