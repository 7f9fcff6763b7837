#include "Game/UI/Alert/RCConsumeReminder.h"

#include "Engine/Platform/NotBuiltYet.h"

bool RCConsumeReminder::showReminderIfNeeded(int, const engine::Callback<>&, bool, int, const engine::Callback<>&)
{
    NOT_BUILT_YET;
    return false;
}

bool RCConsumeReminder::showReminderIfNeeded(int, const engine::Callback<engine::Object*>&, engine::Object*, bool, int,
                                             const engine::Callback<>&)
{
    NOT_BUILT_YET;
    return false;
}

bool RCConsumeReminder::showReminderToConfirm(const engine::Callback<>&, const char*)
{
    NOT_BUILT_YET;
    return false;
}

bool RCConsumeReminder::luaShowReminderIfNeeded(int, int, int)
{
    NOT_BUILT_YET;
    return false;
}

bool RCConsumeReminder::luaShowTCReminderIfNeeded(int, int, int)
{
    NOT_BUILT_YET;
    return false;
}

bool RCConsumeReminder::luaShowReminderWithCancelCallback(int, int, int, int)
{
    NOT_BUILT_YET;
    return false;
}

bool RCConsumeReminder::luaShowReminderToConfirm(const char*, int, int)
{
    NOT_BUILT_YET;
    return false;
}

bool RCConsumeReminder::luaShowReminderToConfirmAndCancel(const char*, int, int, int)
{
    NOT_BUILT_YET;
    return false;
}

bool RCConsumeReminder::checkIfNeedRemind(int)
{
    NOT_BUILT_YET;
    return false;
}

std::string RCConsumeReminder::getReminderStr(int, const char*, int)
{
    NOT_BUILT_YET;
    return {};
}

void RCConsumeReminder::parse(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void RCConsumeReminder::clear()
{
    NOT_BUILT_YET;
}

bool RCConsumeReminder::getWillRemindBelowPivot()
{
    NOT_BUILT_YET;
    return false;
}

void RCConsumeReminder::setWillRemindBelowPivot(bool)
{
    NOT_BUILT_YET;
}

void RCConsumeReminder::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}
