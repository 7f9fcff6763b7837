#pragma once

#include "Game/Common/Notification/CNotificationContext.h"

#include <cstdint>
#include <initializer_list>
#include <string>

// What the reminders of all features need.

const CNotificationContext& getNotificationContext();
bool isReminderOn(NOTIFICATION_TYPE type);
bool isBlacklisted(int itemId);

/// Schedules one, unless it has no text or its moment has passed.
void remind(int64_t delay, const std::string& text, NOTIFICATION_TYPE type);

/// A text in the player's language, with what fills its gaps.
std::string getReminderText(const char* key);
std::string getReminderText(const char* key, const std::string& value);
std::string getReminderText(const char* key, std::initializer_list<std::string> values);

/// Empty for an unknown item.
std::string getItemName(int itemId);
