#pragma once

#include <string>

namespace engine
{
class Node;
}
class CMaterialTapTipsLayer;
class ExpandStoryData;
class SubTaskData;

// What the panels with the tasks for more land have in common. Rows count from 0.

/// The land that a story brings: a strip around the home farm, or a piece with a number.
enum class ExpansionKind
{
    Strip,
    Piece
};

/// The task's item, or 0.
int getTaskItem(const SubTaskData& subTask);
/// Coins, or goods from the barn, that go when the land comes.
bool isConsumed(const SubTaskData& subTask);
/// The task wants coins, and the player can get them for premium currency.
bool canTradeForTask(const SubTaskData& subTask);
bool isUnfinished(const ExpandStoryData& story, const SubTaskData& subTask);
bool isSkippedByRc(const ExpandStoryData& story, int row);

/// Pays a subtask with premium currency. False when the player has too little.
bool skipByRc(ExpandStoryData& story, SubTaskData& subTask);

/// Marks the icon of a task that consumes something. The mark moves until the player has tapped one; answers whether
/// it does.
bool addWarningSign(engine::Node* icon, int z, int tag, bool canMove);
/// The player has tapped one. False when that was known already.
bool rememberWarningTapped();

/// Explains the subtask; an unfinished one can go to the player's list. Null when there is nothing to say.
CMaterialTapTipsLayer* createTaskTip(const ExpandStoryData& story, SubTaskData& subTask, int row, ExpansionKind kind);
/// Takes the tasks from the player's list: one row, or all of them for a negative row.
void removeTodos(const ExpandStoryData& story, int row, ExpansionKind kind);
