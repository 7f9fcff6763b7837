#pragma once

#include "Engine/Base/Callback.h"

#include <string>
#include <vector>

namespace engine
{
class MenuItemSprite;
}

class SubTaskData;

/// Buttons of the task panels, above all those that help with a subtask.
class CTaskUtil
{
public:
    /// Gives a button of a panel's layout its text, by key. Null does nothing.
    static void setCaption(engine::MenuItemSprite* button, const char* key);
    /// Appends up to two buttons, which call the handler, and writes the progress. The number isn't read.
    static void addMenuItemForSubTask(std::vector<engine::MenuItemSprite*>& items, SubTaskData* subTask, int progress,
                                      std::string& progressText, int, const engine::MenuHandler& handler);
    static engine::MenuItemSprite* createMenuItemForSubTask(const std::string& text, const char* frameName,
                                                            const engine::MenuHandler& handler);
    /// The premium currency for what a subtask lacks, rounded up.
    static int getPriceToSkip(const SubTaskData& subTask, int progress);
    /// Where to get what must be sold. Without an answer both stay as they are.
    static void getTitleAndTagForToSellItem(SubTaskData* subTask, std::string& title, int& tag);
    static bool shouldTMTaskUseNewPanel(int storyId);
};
