/*
 * Checks names through ProfanityFilter and remembers the answers by source text. requestFilter
 * answers a remembered text at once and sends out any other; onProfanity later takes in the
 * answer, stores it and passes it on. Both end in tell, which informs the event center first and
 * then the script function, if there is one.
 */
#include "Game/Players/Chat/ProfanityFilterHelper.h"

#include "Engine/Script/LuaStack.h"
#include "Engine/Script/ScriptClass.h"
#include "Framework/Scripting/LuaEvent.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Players/Chat/ProfanityFilter.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ServerSeconds.h"

namespace
{
/// The type under which the service knows names.
constexpr int nameChatType = 1999;

void tell(const std::string& source, const std::string& filtered, int handler)
{
    // Made anew for each answer, so a handler is connected for this one call and not for later
    // ones.
    Zentik::LuaEvent listener;
    if (handler > 0)
        listener.connect(handler);
    getApp()->getEventCenter()->sigProfanity(source, filtered);
    listener.fire(
        [&](engine::LuaStack& stack)
        {
            stack.pushString(source);
            stack.pushString(filtered);
            return 2;
        });
}
}

void ProfanityFilterHelper::requestFilter(const char* text, int handler)
{
    if (!text || !*text)
        return;
    // All pairs are searched, because a masked text counts as known too and is not a key. With
    // "abc" remembered as "***", asking for either one gives "***".
    for (const auto& [source, filtered] : m_filtered)
        if (filtered == text || source == text)
            return tell(text, std::string(filtered), handler);

    const std::string player = GlobalData::instance()->getPlayerData()->getIntUserIdStr();
    const int time = static_cast<int>(getServerSeconds());
    PofanityData* const data = PofanityData::create(text, nameChatType, player.c_str(), time);
    // Flag and handler must be set before the request: if nothing can be sent, the answer comes
    // back inside that call and already reads both.
    data->setUseHelper(true);
    data->setHandler(handler);
    ProfanityFilter::instance()->requestProfanityFilt(text, player.c_str(), false, time, data);
}

void ProfanityFilterHelper::onProfanity(const char* source, const char* filtered, PofanityData* data)
{
    if (!source || !*source || !filtered || !*filtered)
        return;
    // Listeners get these copies, so a later answer that overwrites the map entry cannot change
    // the text under them.
    const std::string text = source;
    const std::string masked = m_filtered[text] = filtered;
    tell(text, masked, data ? data->getHandler() : 0);
}

static const auto binding = engine::ScriptClass<ProfanityFilterHelper>("Game", "ProfanityFilterHelper")
                                .function("instance", &ProfanityFilterHelper::instance)
                                .method("requestFilter", &ProfanityFilterHelper::requestFilter);
