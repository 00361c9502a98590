namespace 青砚山;

/// <summary>里面还分层的一页，比如正打着的副本：先退里面的，再关这一页。</summary>
public interface I可退一步
{
    /// <summary>里面没有可退的为假。</summary>
    bool 退一步();
}
