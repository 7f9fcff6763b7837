/*
 * Links the C++ side to the fish coin balance, which the Lua scripts own. Reading asks the script
 * controller each time and keeps no copy here. The class is also bound for scripts, so a script
 * can announce a change, upon which the amount is read back from Lua and sent on through the event
 * centre.
 */
#include "Game/Fishing/CFishCoinHelper.h"

#include "Engine/Script/ScriptClass.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Session/Application/GameApplication.h"

// The file and function names must match the script side exactly, since they are looked up as
// strings.
int CFishCoinHelper::getFishCoin()
{
    return CLuaHelper::askInt("fish_coin/controller.lua", "FishTradeController_GetFishCoin");
}

// Call this after the script has stored the new balance: the signal carries what getFishCoin()
// reads at this moment, so an earlier call would send the old amount.
void CFishCoinHelper::signalFishCoinChanged()
{
    getApp()->getEventCenter()->sigFishCoinChanged(getFishCoin());
}

// Nothing reads this variable; it exists so that its initialiser registers the class at start-up.
// The quoted names are what scripts call, so they must stay the same if the C++ methods are
// renamed.
static const auto binding = engine::ScriptClass<CFishCoinHelper>("Game", "CFishCoinHelper")
                                .function("getFishCoin", &CFishCoinHelper::getFishCoin)
                                .function("signalFishCoinChanged", &CFishCoinHelper::signalFishCoinChanged);
