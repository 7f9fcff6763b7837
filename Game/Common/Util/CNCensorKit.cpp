/*
 * Masks words from five fixed lists, each compiled into its own expression when the kit is made
 * and freed with it.
 */
#include "Game/Common/Util/CNCensorKit.h"

#include "Game/Common/Util/CensorKeywords.h"

namespace
{
/// Words with bars between them.
constexpr const char* lists[] = {
    // Insults
    "傻逼|傻屄|煞笔|沙比|脑残|白痴|弱智|智障|王八蛋|混蛋|贱人|贱货|婊子|狗日的|狗杂种|杂种|畜生|人渣|去死|滚蛋|废物",
    // Curses
    "他妈的|他媽的|妈的|媽的|操你妈|操你媽|草泥马|尼玛|你妈逼|日你妈|干你娘|幹你娘|靠北|靠腰|卧槽|我操|肏|屌你|cnm|"
    "nmsl|fuck|shit|bitch",
    // Sex
    "做爱|做愛|性交|口交|肛交|自慰|手淫|强奸|強姦|轮奸|卖淫|賣淫|嫖娼|约炮|約炮|援交|裸聊|色情|淫荡|淫蕩|鸡巴|雞巴|"
    "阴茎|阴道|porn",
    // Drugs, weapons and gambling
    "海洛因|冰毒|大麻|摇头丸|搖頭丸|可卡因|吸毒|贩毒|販毒|枪支|槍支|弹药|彈藥|炸药|炸藥|赌博|賭博|赌场|賭場|六合彩|"
    "博彩",
    // Offers that cheat players
    "外挂|外掛|代练|代練|代充|刷钻|刷鑽|刷金币|刷金幣|卖号|賣號|盗号|盜號|办证|辦證|发票|發票|贷款|貸款|加微信|加qq|"
    "兼职日结",
};
}

CNCensorKit::CNCensorKit()
{
    init();
}

CNCensorKit::~CNCensorKit()
{
    cleanup();
}

void CNCensorKit::init()
{
    static_assert(std::size(lists) == std::tuple_size_v<decltype(m_expressions)>);
    for (const char* const list : lists)
    {
        // If the third list fails, m_count is 2, and cleanup() frees just those two. The count is
        // then 0, so censor() copies the text without masking.
        if (!CensorKeywords::compile(m_expressions[m_count], list))
            return cleanup();
        ++m_count;
    }
}

void CNCensorKit::cleanup()
{
    while (m_count > 0)
        regfree(&m_expressions[--m_count]);
}

void CNCensorKit::censor(const char* text, std::string& out)
{
    if (!text || !*text)
        return;
    out = text;
    // Each list searches the original text, not the output, so stars from one list can't hide a
    // match from the next.
    for (size_t i = 0; i < m_count; ++i)
        CensorKeywords::censor(m_expressions[i], text, out);
}
