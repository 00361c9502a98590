/*
 * Hands a freshly built sample save to the shared integrity check.
 */
namespace 青砚山.检查;

public class 存档校验检查
{
    [Fact]
    public void 旧档逐块签名之后完好() => 存档核对.完好(样例存档.建立());
}
