/*
 * Passes avatar requests on to global functions in two Lua scripts and keeps no state of its own.
 * One script is asked about ownership and new arrivals, the other draws and handles the panel's
 * selection. Answers come back as script values and are turned into C++ numbers or truths here.
 */
#include "Game/Common/Util/AvatarUtil.h"

#include "Engine/Scene/Node.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CLuaHelper.h"

namespace
{
constexpr const char* ownership = "farmstatus/avatarController.lua";
constexpr const char* drawing = "farmstatus/avatarUtil.lua";

int count(const char* function)
{
    CLuaHelper::Values answers;
    // A call that fails counts as 0, and the answer is read only after one that succeeded.
    if (!CLuaHelper::executeGlobalFunction(ownership, function, answers, 1))
        return 0;
    // The script may answer with a truth instead of a number; true then counts as 1 and false as
    // 0.
    if (const bool* const truth = answers.front().as<bool>())
        return *truth;
    return CLuaHelper::getIntValue(answers.front());
}
}

void AvatarUtil::addToAvatarList(const std::string& text, int number)
{
    CLuaHelper::executeGlobalFunction(ownership, "addToAvatarList", {text, number});
}

void AvatarUtil::addToAvatarFrameList(int frame)
{
    CLuaHelper::executeGlobalFunction(ownership, "addToAvatarFrameList", {frame});
}

void AvatarUtil::getNewAvatar(int avatar)
{
    CLuaHelper::executeGlobalFunction(ownership, "getNewAvatar", {avatar});
}

void AvatarUtil::getNewAvatarFrame(int frame)
{
    CLuaHelper::executeGlobalFunction(ownership, "getNewAvatarFrame", {frame});
}

int AvatarUtil::getNewAvatarCount()
{
    return count("getNewAvatarCount");
}

int AvatarUtil::getNewAvatarFrameCount()
{
    return count("getNewAvatarFrameCount");
}

bool AvatarUtil::isOwnedAvatar(int id)
{
    // Avatars and frames are looked up separately under the same id. Both functions are called
    // each time, since the first answer is stored and stands last in the condition.
    const bool isAvatar = CLuaHelper::askBool(ownership, "isOwnedAvatar", {id});
    return CLuaHelper::askBool(ownership, "isOwnedAvatarFrame", {id}) || isAvatar;
}

void AvatarUtil::initNeighborAvatar(engine::Node* node, int frame, int avatar, PlayerData* player, bool flag)
{
    if (!node)
        return;
    // Takes the one result that the call asks for; nothing here uses it.
    CLuaHelper::Values unread;
    CLuaHelper::executeGlobalFunction(drawing, "initNeighborAvatar",
                                      {{node, "Node"}, frame, avatar, {player, "PlayerData"}, flag}, unread, 1);
}

void AvatarUtil::initNeighborAvatar(engine::Node* node, PlayerData* player)
{
    // A null player draws nothing; a null node is caught by the overload that this calls.
    if (player)
        initNeighborAvatar(node, player->getCurrentAvatarFrame(), player->getCurrentAvatar(), player, false);
}

void AvatarUtil::clearNeighborAvatarTable()
{
    CLuaHelper::executeGlobalFunction(drawing, "clearNeighborAvatarList");
}

void AvatarUtil::setCurrentAvatarCategory(int category, int item)
{
    CLuaHelper::executeGlobalFunction(drawing, "setSelectedAvatarCategory", {category, item});
}
