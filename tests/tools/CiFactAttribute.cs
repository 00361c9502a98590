namespace 青砚山.检查;

/// <summary>A check that takes too long for every run: CI=true ./test --filter 名字</summary>
sealed class CiFactAttribute : FactAttribute
{
    public CiFactAttribute() => Skip = Environment.GetEnvironmentVariable("CI") == null ? "only with CI=true" : null;
}
