/*
 * Sends questions and commands about surprise trees to one Lua dispatcher and hands back its
 * answers.
 */
#include "Game/Progress/Collections/SurpriseTree.h"

bool isSurpriseTree(int itemId)
{
    return askSurpriseTree("surprise_tree_check", {itemId});
}

CLuaHelper::Values tellSurpriseTree(const char* command, const CLuaHelper::Values& arguments, int answers)
{
    constexpr int known = 1;
    CLuaHelper::Values results;
    // With a result other than 1, anything already in results is thrown away, so callers need only
    // test for emptiness.
    if (CLuaHelper::dispatch("surprise_tree/controller.lua", "surprise_tree_dispatch", command, arguments, results,
                             answers) != known)
        results.clear();
    return results;
}

bool askSurpriseTree(const char* question, const CLuaHelper::Values& arguments, bool fallback)
{
    const CLuaHelper::Values answer = tellSurpriseTree(question, arguments, 1);
    return answer.empty() ? fallback : CLuaHelper::getBoolValue(answer.front());
}
