#pragma once

#include <string>

class PlayerData;

/// Children of the friend picker's layout.
enum PickerPart : int
{
    PickerMenu = 9,
    PickerUnselected = 10, ///< also the tag of the table in it
    PickerSelected = 11,
    PickerSelectedCount = 12,
    PickerSearch = 14,
    PickerAvailableCount = 15,
    PickerNobodyChosen = 16, ///< a hint
    PickerSearchFrame = 30 ///< its first child is a hint
};

/// Items of its menu.
enum PickerButton : int
{
    PickerClose = 0,
    PickerClearSearch = 1,
    PickerSelectAll = 2,
    PickerSend = 3
};

/// Under which the device keeps when a friend was last invited to a warehouse.
std::string getInviteTimeKey(const PlayerData& player);
