/*
 * Asks a Lua script whether a level package may be used, and passes its verdict and its message
 * back to the caller.
 */
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/GiftBoxLayers/CGiftBoxLayerImp.h"

// The message is changed only when the script gives at least two answers, so callers should set it
// beforehand. For example, answers of false and some text return false with that text, while a
// single true returns true and leaves the message as it was.
bool CGiftBoxLayerImp::canUseLevelActivityPackage(int itemId, std::string& message)
{
    CLuaHelper::Values answers;
    CLuaHelper::executeGlobalFunction("new_hand_gift/controller.lua", "canUseLevelPackage", {itemId}, answers, 2);
    // The size is checked before index 1 is read, since a script that fails or returns one value
    // leaves no second answer.
    if (answers.size() >= 2)
        message = CLuaHelper::getStringValue(answers[1]);
    // No answer at all counts as a refusal. The empty test must come first, because it keeps
    // answers[0] from being read when there is none.
    return !answers.empty() && CLuaHelper::getBoolValue(answers[0]);
}
