#pragma once

#include "Engine/Action/CallFunction.h"
#include "Engine/Script/ScriptHandler.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"
#include "Library/Util/CSingleton.h"

#include <string>

namespace Zentik
{
class IDataObject;
}

/// Asks before premium or trade currency is spent. One question at a time: a new one drops the last.
class RCConsumeReminder : public QMAlertWindowDelegate, public Zentik::CSingleton<RCConsumeReminder>
{
public:
    /// Spends at once and answers false when no question is due. An item id of 0 names no item.
    bool showReminderIfNeeded(int amount, const engine::Callback<>& confirm, bool isTC = false, int itemId = 0,
                              const engine::Callback<>& cancel = {});
    bool showReminderIfNeeded(int amount, const engine::Callback<engine::Object*>& confirm, engine::Object* object,
                              bool isTC = false, int itemId = 0, const engine::Callback<>& cancel = {});
    /// Always asks.
    bool showReminderToConfirm(const engine::Callback<>& confirm, const char* text);

    // For scripts.

    bool luaShowReminderIfNeeded(int amount, int handler, int itemId);
    bool luaShowTCReminderIfNeeded(int amount, int handler, int itemId);
    bool luaShowReminderWithCancelCallback(int amount, int handler, int cancelHandler, int itemId);
    bool luaShowReminderToConfirm(const char* text, int amount, int handler);
    bool luaShowReminderToConfirmAndCancel(const char* text, int amount, int handler, int cancelHandler);

    bool checkIfNeedRemind(int amount);
    /// The currency is "rc" or "tc".
    std::string getReminderStr(int amount, const char* currency, int itemId);

    /// Reads the settings that the server sends.
    void parse(Zentik::IDataObject* configuration);
    /// Drops the open question, and its window.
    void clear();
    void showRCConsumeNotificationSetting() {}

    bool getEnabled() const { return m_enabled; }
    void setEnabled(bool enabled) { m_enabled = enabled; }
    /// Amounts above it always need an answer.
    int getPivotNumToRemind() const { return m_pivot; }
    void setPivotNumToRemind(int pivot) { m_pivot = pivot; }
    /// Whether the others need one too. The server keeps it.
    bool getWillRemindBelowPivot();
    void setWillRemindBelowPivot(bool remind);
    /// True while what the player agreed to happens.
    bool getConfirmed() const { return m_confirmed; }
    void setConfirmed(bool confirmed) { m_confirmed = confirmed; }

    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;

private:
    /// What waits for the player's answer.
    struct Question
    {
        engine::Ref<engine::CallFunction> confirm = nullptr;
        engine::Ref<engine::CallFunction> cancel = nullptr;
        engine::ScriptHandler confirmHandler = engine::ScriptHandler();
        engine::ScriptHandler cancelHandler = engine::ScriptHandler();
        bool isTrade = false; ///< whether trade currency is spent
        int itemId = 0;       ///< of what is bought, when it is an item
    };
    /// Asks when the amount needs it, and spends at once otherwise.
    bool ask(int amount, const std::string& text, Question question);
    void ask(const std::string& text, Question question);
    /// Its callbacks may ask anew.
    void end(bool confirmed);

    Question m_question;
    engine::Weak<QMAlertWindow> m_window; ///< that asks it
    int m_questionCount = 0;              ///< to know a new question from the last
    bool m_enabled = true;
    int m_pivot = 5;
    bool m_confirmed = false;
};
