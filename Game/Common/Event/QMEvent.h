#pragma once

#include <string>

/// Something the player did, as tasks, achievements, activities and scripts count it.
struct QMEvent
{
    /// The empty event makes the running tasks count anew.
    QMEvent() = default;
    /// Texts may be null, which is the same as empty.
    QMEvent(const char* actionName, const char* itemText, int number = 1, const char* propertyText = nullptr)
        : action(text(actionName)), item(text(itemText)), count(number), properties(text(propertyText))
    {
    }
    QMEvent(const char* actionName, const std::string& itemText, int number = 1, const char* propertyText = nullptr)
        : QMEvent(actionName, itemText.c_str(), number, propertyText)
    {
    }

    std::string action;
    std::string item; ///< usually an item id
    int count = 0;
    std::string properties;

private:
    static const char* text(const char* value) { return value ? value : ""; }
};
