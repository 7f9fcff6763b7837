/*
 * Translates an event name into the attribution token of the sales channel the game runs under. A
 * constant table holds the rows of all channels. The first lookup with a channel from the table
 * copies that channel's rows into a shared map, and later lookups read only this map, whatever
 * channel they pass. The channel of the first successful fill therefore decides all later answers
 * in the process.
 */
#include "Framework/Tracking/AdjustTokenConvert.h"

#include "Library/Util/Lasting.h"

#include <map>

namespace Zentik
{
namespace
{
// The three pointers refer to string literals, which live as long as the process. That lets the
// map keep them without copying any text.
struct Token
{
    const char* channel;
    const char* event;
    const char* token;
};

/// Stand-ins of the right form: the attribution service issues the real ones for each product.
constexpr Token tokens[] = {
    {"qms.global.iOS", "connect_fb", "d66v3f"},
    {"qms.global.iOS", "day2_login", "1tzwgw"},
    {"qms.global.iOS", "day7_login", "9eku3z"},
    {"qms.global.iOS", "level2", "q5k77y"},
    {"qms.global.iOS", "level3", "1m7kn7"},
    {"qms.global.iOS", "level4", "h51w3c"},
    {"qms.global.iOS", "level5", "t0zsuy"},
    {"qms.global.iOS", "level6", "1t662f"},
    {"qms.global.iOS", "level7", "qalz4i"},
    {"qms.global.iOS", "level8", "hr0vrs"},
    {"qms.global.iOS", "level9", "x7awfn"},
    {"qms.global.iOS", "level10", "u4p1mw"},
    {"qms.global.iOS", "level18", "3lykxt"},
    {"qms.global.iOS", "level19", "nkht9f"},
    {"qms.global.iOS", "level20", "g3b0ft"},
    {"qms.global.iOS", "level25", "npnv5w"},
    {"qms.global.iOS", "level26", "0frdc6"},
    {"qms.global.iOS", "level28", "hvm4cr"},
    {"qms.global.iOS", "level30", "wi61sv"},
    {"qms.global.iOS", "buy2.99", "4z152q"},
    {"qms.global.iOS", "buy7.99", "sjwl97"},
    {"qms.global.iOS", "buy14.99", "6ee4hb"},
    {"qms.global.iOS", "buy28.99", "k18hdw"},
    {"qms.global.iOS", "buy69.99", "z0pnow"},
    {"qms.global.iOS", "buy99.99", "yx8u39"},
    {"qms.global.android", "connect_fb", "gi8yvc"},
    {"qms.global.android", "day2_login", "yp0o2j"},
    {"qms.global.android", "day7_login", "czc5ro"},
    {"qms.global.android", "level2", "jmhw8r"},
    {"qms.global.android", "level3", "okenb1"},
    {"qms.global.android", "level4", "oeb7kp"},
    {"qms.global.android", "level5", "85ql8f"},
    {"qms.global.android", "level6", "o18xa0"},
    {"qms.global.android", "level7", "wom8hh"},
    {"qms.global.android", "level8", "2xh8hr"},
    {"qms.global.android", "level9", "u73i7u"},
    {"qms.global.android", "level10", "hd7dln"},
    {"qms.global.android", "level18", "xduh81"},
    {"qms.global.android", "level19", "wq3x7m"},
    {"qms.global.android", "level20", "skvoj2"},
    {"qms.global.android", "level25", "1h2d28"},
    {"qms.global.android", "level26", "v5o0pq"},
    {"qms.global.android", "level28", "b51tfm"},
    {"qms.global.android", "level30", "uu84mg"},
    {"qms.global.android", "buy2.99", "xg8ncc"},
    {"qms.global.android", "buy7.99", "49ua5j"},
    {"qms.global.android", "buy14.99", "bw9yvg"},
    {"qms.global.android", "buy28.99", "jbp9cm"},
    {"qms.global.android", "buy69.99", "ewoo6p"},
    {"qms.global.android", "buy99.99", "aa73no"},
    {"qms.cn.android", "level6", "zr7c5n"},
    {"qms.cn.android", "level7", "75a3vx"},
    {"qms.cn.android", "level8", "i3dryx"},
    {"qms.cn.iOS", "level8", "qxf1im"},
    {"qms.cn.360", "level8", "izzdm4"},
};

// The keys are bare pointers, so the comparator has to compare the texts behind them; the default
// order would compare addresses and miss an equal name stored elsewhere. With constinit the
// compiler rejects an initialiser that would have to run at start-up.
constinit Lasting<std::map<const char*, const char*, token_equal_to>> m_pAdjustTokenMap;
}

const char* AdjustTokenConvert::getAdjustToken(const char* channel, const char* eventName)
{
    // std::strcmp must not get a null pointer, and both the channel loop and the map's comparator
    // would pass these on to it.
    if (!channel || !eventName)
        return nullptr;
    // An unknown channel adds nothing, so the map stays empty and the next call tries again. Once
    // qms.cn.iOS has filled it with its single row, level8 is found and level2 gives null, even if
    // the later call names qms.global.iOS.
    if (m_pAdjustTokenMap->empty())
        for (const Token& entry : tokens)
            if (!std::strcmp(entry.channel, channel))
                m_pAdjustTokenMap->emplace(entry.event, entry.token);

    const auto found = m_pAdjustTokenMap->find(eventName);
    // The token belongs to the table, so the caller must not free it.
    return found == m_pAdjustTokenMap->end() ? nullptr : found->second;
}
}
