namespace 青砚山;

/// <summary>给新手的一句话，和从主界面按到里面的几处。哪一处越靠后，看得见时越先亮。</summary>
public sealed record 指点(string 话, params 一处[] 路);
