/*
 * Puts questions about net fishing to one Lua controller. Both typed helpers go through ask and
 * look at the first answer alone, so a script that returns nothing yields the fallback number or
 * false.
 */
#include "Game/Fishing/NetFishingScript.h"

CLuaHelper::Values netFishing::ask(const char* function, const CLuaHelper::Values& parameters, int count)
{
    CLuaHelper::Values answers;
    CLuaHelper::executeGlobalFunction(script, function, parameters, answers, count);
    return answers;
}

int netFishing::askForNumber(const char* function, const CLuaHelper::Values& parameters, int fallback)
{
    const CLuaHelper::Values answers = ask(function, parameters);
    return answers.empty() ? fallback : CLuaHelper::getIntValue(answers.front(), fallback);
}

bool netFishing::isTrue(const char* function, const CLuaHelper::Values& parameters)
{
    const CLuaHelper::Values answers = ask(function, parameters);
    return !answers.empty() && CLuaHelper::getBoolValue(answers.front());
}
