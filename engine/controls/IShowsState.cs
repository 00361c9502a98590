namespace Ink;

/// <summary>Looks different with the state of the control it belongs to: the nearest one, on its own node or above.</summary>
interface IShowsState
{
    SkinState State { set; }
}
