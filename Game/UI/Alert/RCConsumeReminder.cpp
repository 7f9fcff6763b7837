/*
 * Decides whether spending an amount needs the player's consent, asks for it in an alert, and runs
 * the matching callback. The native and the script entry points pack their callbacks into a
 * Question and pass it to ask, which either opens a window or confirms at once. There is one
 * question at a time, kept in m_question until end takes it out. Where an entry point goes by the
 * amount, true means a window is open and false that the confirmation has already run, so callers
 * leave the purchase to their callback.
 */
#include "Game/UI/Alert/RCConsumeReminder.h"

#include "Engine/Script/ScriptClass.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Framework/Localization/FilledText.h"
#include "Framework/Localization/Localized.h"
#include "Framework/Serialize/IDataObject.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/ServerStoredData.h"
#include "Game/Common/StoreData.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Settings/NewSettingLayer.h"
#include "Game/UI/Alert/QMAlertWindow.h"

#include <utility>

using engine::CallFunction;
using engine::ScriptHandler;

namespace
{
constexpr const char* belowPivotFlag = "rc_remind_pivot_below_enabled";
constexpr int notificationsTab = 3;

void openNotificationSettings()
{
    // Needs the farm scene. The panel can be found only after the layer has been shown; if it
    // isn't found, the tab stays as it is.
    GameScene* const farm = GameScene::sharedInstance();
    farm->showSettingLayer();
    if (auto* const panel = farm->findPanel<NewSettingLayer>("NewSettingLayer"))
        panel->onSwitchTab(notificationsTab);
}
}

// Settings

void RCConsumeReminder::parse(Zentik::IDataObject* configuration)
{
    // A key that is absent leaves its setting untouched, so a partial configuration is fine.
    if (!configuration || !configuration->isDictionary())
        return;
    if (configuration->hasKey("rc_remind_enabled"))
        m_enabled = configuration->tryGetBool("rc_remind_enabled");
    if (configuration->hasKey("rc_remind_pivot"))
        m_pivot = configuration->tryGetInt32("rc_remind_pivot", 0);
    if (configuration->hasKey(belowPivotFlag))
        setWillRemindBelowPivot(configuration->tryGetBool(belowPivotFlag));
}

bool RCConsumeReminder::getWillRemindBelowPivot()
{
    // Counts as switched on until something has been stored.
    return ServerStoredData::instance()->getBoolForKey(belowPivotFlag, true);
}

void RCConsumeReminder::setWillRemindBelowPivot(bool remind)
{
    ServerStoredData::instance()->setBoolForKey(belowPivotFlag, remind);
}

bool RCConsumeReminder::checkIfNeedRemind(int amount)
{
    // With a pivot of 50, an amount of 51 is asked about whatever the flag says, while 50 and less
    // depend on the flag. Nothing is asked when reminders are off.
    return m_enabled && (amount > m_pivot || getWillRemindBelowPivot());
}

std::string RCConsumeReminder::getReminderStr(int amount, const char* currency, int itemId)
{
    StoreData* const item = itemId > 0 ? GlobalData::instance()->getStoreData(itemId) : nullptr;
    CLuaHelper::Values names;
    // The item's text needs both the item and the currency's name from the script. If either
    // fails, the plain text for the currency is used, which names only the amount.
    if (item && CLuaHelper::executeGlobalFunction("common/util.lua", "getUserPropertyName", {currency}, names, 1))
    {
        return Zentik::getFilledText(
            "buy_item_content",
            {std::to_string(amount) + " " + CLuaHelper::getStringValue(names.front()), item->getName()});
    }
    const bool isTrade = std::string_view(currency) == "tc";
    return getApp()->getLocalizationManager()->getStringWithInt(
        isTrade ? "remind_on_tc_consume" : "remind_on_rc_consume", amount);
}

// Questions

bool RCConsumeReminder::showReminderIfNeeded(int amount, const engine::Callback<>& confirm, bool isTC, int itemId,
                                             const engine::Callback<>& cancel)
{
    return ask(amount, getReminderStr(amount, isTC ? "tc" : "rc", itemId),
               {.confirm = confirm ? CallFunction::create(confirm) : nullptr,
                .cancel = cancel ? CallFunction::create(cancel) : nullptr,
                .isTrade = isTC,
                .itemId = itemId});
}

bool RCConsumeReminder::showReminderIfNeeded(int amount, const engine::Callback<engine::Object*>& confirm,
                                             engine::Object* object, bool isTC, int itemId,
                                             const engine::Callback<>& cancel)
{
    return ask(amount, getReminderStr(amount, isTC ? "tc" : "rc", itemId),
               {.confirm = confirm ? CallFunction::create(confirm, object) : nullptr,
                .cancel = cancel ? CallFunction::create(cancel) : nullptr,
                .isTrade = isTC,
                .itemId = itemId});
}

bool RCConsumeReminder::showReminderToConfirm(const engine::Callback<>& confirm, const char* text)
{
    // This way takes no amount and skips the settings, so a window appears each time.
    ask(text ? text : "", {.confirm = confirm ? CallFunction::create(confirm) : nullptr});
    return true;
}

bool RCConsumeReminder::luaShowReminderIfNeeded(int amount, int handler, int itemId)
{
    return luaShowReminderWithCancelCallback(amount, handler, 0, itemId);
}

bool RCConsumeReminder::luaShowReminderWithCancelCallback(int amount, int handler, int cancelHandler, int itemId)
{
    return ask(
        amount, getReminderStr(amount, "rc", itemId),
        {.confirmHandler = ScriptHandler(handler), .cancelHandler = ScriptHandler(cancelHandler), .itemId = itemId});
}

bool RCConsumeReminder::luaShowTCReminderIfNeeded(int amount, int handler, int itemId)
{
    return ask(amount, getReminderStr(amount, "tc", itemId),
               {.confirmHandler = ScriptHandler(handler), .isTrade = true, .itemId = itemId});
}

bool RCConsumeReminder::luaShowReminderToConfirm(const char* text, int amount, int handler)
{
    // The amount still goes through the settings, so the handler may run at once without any
    // window, in spite of the name.
    return luaShowReminderToConfirmAndCancel(text, amount, handler, 0);
}

bool RCConsumeReminder::luaShowReminderToConfirmAndCancel(const char* text, int amount, int handler, int cancelHandler)
{
    return ask(amount, text ? text : "",
               {.confirmHandler = ScriptHandler(handler), .cancelHandler = ScriptHandler(cancelHandler)});
}

bool RCConsumeReminder::ask(int amount, const std::string& text, Question question)
{
    if (checkIfNeedRemind(amount))
    {
        ask(text, std::move(question));
        return true;
    }
    // An earlier question is dropped here even though no new window opens. end reads the callbacks
    // from m_question, so the new one is stored there first.
    clear();
    m_question = std::move(question);
    end(true);
    return false;
}

void RCConsumeReminder::ask(const std::string& text, Question question)
{
    // Has to come before the new question is stored, as it empties m_question and takes away the
    // old window.
    clear();
    m_question = std::move(question);
    // The tag 0 marks the window as a question; clickedButtonAtIndex treats higher tags
    // differently.
    m_window = QMAlertWindow::Show(0, text.c_str(), this, Zentik::localized("OK"), Zentik::localized("cancel"));
    const IconType currency = m_question.isTrade ? IconType_TradeCurrency : IconType_RC;
    m_window->showIcon(m_question.itemId > 0 ? IconType_Item : currency, m_question.itemId);
}

void RCConsumeReminder::clear()
{
    // Lets end notice that a callback has asked or cleared something in the meantime. The dropped
    // question gets neither its confirm nor its cancel callback.
    ++m_questionCount;
    m_question = {};
    m_confirmed = false;
    if (m_window)
        m_window->removeFromParent();
}

// Answers

void RCConsumeReminder::clickedButtonAtIndex(int index, QMAlertWindow* window)
{
    // A window with a tag above 0 isn't a question, and its right button leads to the notification
    // settings. A null window is taken for the question's answer.
    if (window && window->getTag() > 0)
    {
        if (index == AlertButtonRight)
            openNotificationSettings();
        return;
    }
    // Anything but OK, such as closing the window, counts as a refusal.
    end(index == AlertButtonOk);
}

void RCConsumeReminder::end(bool confirmed)
{
    // The question is moved out before its callbacks run, because a callback may ask the next one
    // and overwrite m_question. The local copy keeps the callbacks alive meanwhile.
    const Question question = std::exchange(m_question, {});
    const int number = m_questionCount;
    // Holds during the callbacks, so code called from them can tell a confirmed purchase from a
    // refused one.
    m_confirmed = confirmed;
    if (const auto& action = confirmed ? question.confirm : question.cancel)
        action->execute();
    (confirmed ? question.confirmHandler : question.cancelHandler).call();
    // If the count went from 4 to 5 during the callbacks, the flag belongs to a newer question and
    // is left alone.
    if (number == m_questionCount)
        m_confirmed = false;
}

// Scripts call the methods by these strings, so a method renamed in C++ has to keep its string
// here.
static const auto binding =
    engine::ScriptClass<RCConsumeReminder>("Game", "RCConsumeReminder")
        .function("instance", &RCConsumeReminder::instance)
        .method("luaShowReminderIfNeeded", &RCConsumeReminder::luaShowReminderIfNeeded, 0)
        .method("luaShowTCReminderIfNeeded", &RCConsumeReminder::luaShowTCReminderIfNeeded, 0)
        .method("luaShowReminderWithCancelCallback", &RCConsumeReminder::luaShowReminderWithCancelCallback, 0)
        .method("luaShowReminderToConfirm", &RCConsumeReminder::luaShowReminderToConfirm)
        .method("luaShowReminderToConfirmAndCancel", &RCConsumeReminder::luaShowReminderToConfirmAndCancel)
        .method("clear", &RCConsumeReminder::clear);
