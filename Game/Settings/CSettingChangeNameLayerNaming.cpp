#include "Game/Settings/CSettingChangeNameLayer.h"

#include "Engine/Platform/Unicode.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CUIContext.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/Event/QMEvent.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/Scripting/CQMLuaService.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Goods/Shop/PayMethod.h"
#include "Game/Players/Chat/ProfanityFilterHelper.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Alert/RCConsumeReminder.h"
#include "Game/UI/Text/NewCursorTextFiled.h"
#include "Library/Util/NearestInt.h"

#include <algorithm>
#include <string_view>

namespace
{
/// Blanks, also that of Chinese keyboards, and characters that take no room.
bool isUnseen(char32_t c)
{
    return c <= ' ' || (c >= 0x7F && c <= 0xA0) || (c >= 0x2000 && c < 0x2010) || (c >= 0x2028 && c < 0x2030) ||
           (c >= 0x205F && c < 0x2070) || std::u32string_view(U"\u2800\u3000\u3164\uFEFF").find(c) != std::string::npos;
}
}

std::string CSettingChangeNameLayer::getText() const
{
    return m_field ? m_field->getInput() : "";
}

// Typing

bool CSettingChangeNameLayer::onTextFieldInsertText(engine::TextField*, const char* text, int length)
{
    if (!CLuaHelper::askBool("common/stringUtil.lua", "stringUtil_isvalidForName",
                             {std::string(text, static_cast<size_t>(length))}, true))
        return false;
    scheduleOnce({this, &CSettingChangeNameLayer::checkProfanity}, 0);
    return true;
}

bool CSettingChangeNameLayer::onTextFieldDeleteBackward(engine::TextField*, const char*, int)
{
    scheduleOnce({this, &CSettingChangeNameLayer::checkProfanity}, 0);
    return false;
}

void CSettingChangeNameLayer::checkProfanity(float)
{
    if (const std::string text = getText(); !text.empty())
        ProfanityFilterHelper::instance()->requestFilter(text.c_str(), 0);
}

void CSettingChangeNameLayer::onProfanity(const std::string& requested, const std::string& filtered)
{
    if (!requested.empty() && !filtered.empty() && requested != filtered && getText() == requested)
        m_field->setText(filtered);
}

bool CSettingChangeNameLayer::isValidInput()
{
    const std::string text = getText();
    const int length = getApp()->getUIContext()->getUFT8IdxOrSize(text.c_str(), -1);
    return length >= 1 && length <= maxNameLength && !std::ranges::all_of(engine::toUtf32(text), isUnseen);
}

// Saving

void CSettingChangeNameLayer::checkToExit()
{
    playClick();
    if (!isValidInput())
    {
        addChild(
            QMAlertWindow::create(Zentik::localized("guide_input_name_is_not_valid"), nullptr, Zentik::localized("OK")),
            100);
        return;
    }
    const std::string name = getText();
    const PlayerData& player = *GlobalData::instance()->getPlayerData();
    if (name != player.getName())
    {
        const int times = player.getChangeNameTimes();
        const int cost = times < 1 ? 0 : player.getChangeNameCost(times);
        RCConsumeReminder* const reminder = RCConsumeReminder::instance();
        if ((times < 1 || cost > 0) && !reminder->getConfirmed())
        {
            // The first change is free, and says what the next one costs.
            const char* const key = times < 1 ? "farm_change_name" : "remind_on_rc_consume";
            const int shownCost = times < 1 ? player.getChangeNameCost(1) : cost;
            reminder->showReminderToConfirm({this, &CSettingChangeNameLayer::checkToExit},
                                            getApp()->getLocalizationManager()->getStringWithInt(key, shownCost));
            return;
        }
        if (cost > 0 && !payOrTell({kPropertyRc, cost}))
            return;
        saveName(name);
    }
    if (m_field)
        m_field->closeIME();
    willClose();
}

void CSettingChangeNameLayer::saveName(const std::string& name)
{
    std::string masked;
    m_censor.censor(name.c_str(), masked);
    PlayerData& player = *GlobalData::instance()->getPlayerData();
    player.setName(masked);
    m_field->setText(player.getName()); // another tap while the panel closes must not pay again
    if (CQMLuaService* const scripts = getApp()->getLuaService())
        scripts->executeSetFarmNameCallback(masked);
    saveFarmAction("setPlayerName", {{"name", masked}});
    player.setChangeNameTimes(nearestInt(int64_t{player.getChangeNameTimes()} + 1));
    getApp()->getEventCenter()->sigGameEvent(QMEvent("setPlayerName", "user_name", 1));
}
