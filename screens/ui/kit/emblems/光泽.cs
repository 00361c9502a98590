namespace 青砚山.界面;

/// <summary>一种料子怎样受光。</summary>
public enum 光泽
{
    /// <summary>布、木、石、皮：柔和，吃墨。</summary>
    哑,
    /// <summary>玉、瓷、漆、丹：温润，一点高光。</summary>
    润,
    /// <summary>一明一暗的反光。</summary>
    金属,
    /// <summary>透亮，里面有光。</summary>
    晶,
    /// <summary>自己发光：火、电、灵气。</summary>
    炽,
}
