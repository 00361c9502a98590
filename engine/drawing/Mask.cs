namespace Ink;

/// <summary>Cuts off what hangs below its node at the node's rectangle; touches outside do not reach it either.</summary>
public sealed class Mask : Behaviour;
