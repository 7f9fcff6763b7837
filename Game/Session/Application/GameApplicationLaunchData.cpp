/*
 * Reads values out of the link that opened the game, and reports the tap on a notification. The
 * static strings of GameApplication hold the tapped notification until the end of a load calls
 * reportTappedNotification, which sends them as a statistics event and clears them. An empty
 * message means that there is nothing to report.
 */
#include "Game/Session/Application/GameApplication.h"

#include "Game/Session/GameState/ActionParameters.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Library/Util/CEncoding.h"
#include "Library/Util/Text.h"

#include <initializer_list>
#include <utility>

namespace
{
/// Links carry what they hold encoded twice.
std::string decode(const std::string& text)
{
    // For example, "a%2520b" becomes "a%20b" and then "a b".
    return Zentik::urlDecode(Zentik::urlDecode(text));
}

void reportTap(std::initializer_list<std::pair<const char*, std::string>> facts)
{
    QMGameStateController::instance()->addBIEvent("notification_click", actionParameters(facts));
}
}

std::string GameApplication::getOpenUrlQueryValue(const std::string& key) const
{
    size_t start = m_openUrl.find('?');
    // The increment steps over the '?' or '&' that was found; a link that ends in one of them ends
    // the loop.
    while (start != std::string::npos && ++start < m_openUrl.size())
    {
        const size_t end = m_openUrl.find('&', start);
        // For the last pair end is npos, and substr stops at the end of the link. The link is
        // split before it is decoded, so an encoded '&' or '=' inside a value does no harm.
        const std::string pair = m_openUrl.substr(start, end - start);
        const size_t equals = pair.find('=');
        // The first match wins. A pair without '=' is key and value in one: "?debug" gives "debug"
        // for the key "debug".
        if (decode(pair.substr(0, equals)) == key)
            return decode(equals == std::string::npos ? pair : pair.substr(equals + 1));
        start = end;
    }
    return {};
}

/// One tap for each load; the other one waits for the next.
void GameApplication::reportTappedNotification()
{
    if (!s_localMessage.empty())
    {
        recordLocalNotification();
        // Only one tap can have started the game, so a notification that is reported later counts
        // as bringing it back.
        s_launched = false;
        s_localMessage.clear();
    }
    else if (!s_remoteMessage.empty())
    {
        recordRemoteNotification();
        s_launched = false;
        s_remoteMessage.clear();
        s_remoteExtra.clear();
    }
}

void GameApplication::recordLocalNotification()
{
    reportTap({{"type", "local"},
               {"message", s_localMessage},
               {"launch", s_launched ? "1" : "0"},
               {"noti_type", s_localNotifType},
               {"lang", getLocalizationManager()->getCurrentLanguage()},
               {"unique_emoji", Zentik::getEmoji(s_localMessage)}});
}

void GameApplication::recordRemoteNotification()
{
    reportTap({{"type", "remote"},
               {"message", s_remoteMessage},
               {"launch", s_launched ? "1" : "0"},
               {"unique_emoji", Zentik::getEmoji(s_remoteMessage)},
               {"extra_msg", s_remoteExtra}});
}
