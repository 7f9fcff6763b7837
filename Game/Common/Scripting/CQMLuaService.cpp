/*
 * Tells scripts what happens in the game, and takes care of script data when the game is cleared
 * or reset. Each execute function hands the kind of its event and the arguments to callHandlers,
 * which calls the handlers of that kind one after another; the push overloads turn the C++ types
 * into Lua values. Apart from that it counts script errors, passes on timings while these are
 * enabled, and helps scripts with 64-bit numbers. The static objects at the end make QMEvent and
 * the service known to scripts.
 */
#include "Game/Common/Scripting/CQMLuaService.h"

#include "Engine/Base/Values.h"
#include "Engine/Scene/Node.h"
#include "Engine/Script/LuaEngine.h"
#include "Engine/Script/LuaStack.h"
#include "Engine/Script/ScriptClass.h"
#include "Framework/Engine/CEngine.h"
#include "Framework/Scripting/CFeatureManager.h"
#include "Game/Common/Event/QMEvent.h"
#include "Game/Common/Scripting/GameModule.h"
#include "Game/Common/Scripting/LuaSyncService.h"
#include "Game/Farm/Map/EventReactController.h"
#include "Game/Session/GameState/Loader/QMPerfSpeedBIManager.h"

#include <cstdlib>

using engine::LuaEngine;
using engine::LuaStack;
using engine::luaStack;

// Errors since the last clear(): onLuaError adds to it, clear() sets it back to 0.
int g_nLuaErrorCount = 0;

namespace
{
// callHandlers picks among these overloads by the type of each argument. They must stand above it,
// since for plain types such as int a template finds only what was declared before it.
void push(int value)
{
    luaStack().pushInt(value);
}

void push(float value)
{
    luaStack().pushNumber(value);
}

void push(const char* value)
{
    luaStack().pushString(value);
}

void push(const std::string& value)
{
    luaStack().pushString(value);
}

/// Scripts may keep it, so they get a copy.
void push(const QMEvent& event)
{
    engine::binding::push(luaStack().getState(), event);
}

void push(engine::Node* node)
{
    luaStack().pushObject(node, "Node");
}
}

// Events

/// Who unregisters meanwhile isn't called any more.
template <class... A> void CQMLuaService::callHandlers(HandlerKind kind, const A&... arguments)
{
    // The arguments are pushed anew for each handler, because a call takes them off the stack.
    // They go from left to right, so the first becomes the handler's first parameter.
    for (const int handler : getHandlers(kind))
    {
        (push(arguments), ...);
        // The number of arguments is right only as long as each push leaves exactly one value:
        // TokenChanged passes 2, ActivityProgress 0.
        luaStack().executeFunctionByHandler(handler, sizeof...(A));
    }
}

void CQMLuaService::executeImageReadyCallBack(const char* name, const char* type, const char* path)
{
    callHandlers(ImageReady, name, type, path);
}

void CQMLuaService::executeAddMoneyCallBack(int amount)
{
    callHandlers(AddMoney, amount);
}

void CQMLuaService::executeAddLevelCallback(int level)
{
    callHandlers(AddLevel, level);
}

void CQMLuaService::executeBarnProductChangedCallback(int item, int scene)
{
    callHandlers(BarnProductChanged, item, scene);
}

void CQMLuaService::executeSetFarmNameCallback(const std::string& name)
{
    callHandlers(SetFarmName, name);
}

void CQMLuaService::executeSetPowerCallback(int power)
{
    callHandlers(SetPower, power);
}

void CQMLuaService::executeImageLoadFaildCallBack(const char* name, const char* type, const char* path)
{
    callHandlers(ImageLoadFailed, name, type, path);
}

void CQMLuaService::executeOnTaskProgress(const QMEvent& event)
{
    callHandlers(TaskProgress, event);
}

void CQMLuaService::executeOnActivityProgress()
{
    callHandlers(ActivityProgress);
}

void CQMLuaService::executeOnSheepOrderProgress(int item, int count)
{
    callHandlers(SheepOrderProgress, item, count);
}

void CQMLuaService::executeVipPointsChangedCallBack()
{
    callHandlers(VipPointsChanged);
}

// Unlike TaskProgress, these handlers get two plain values and not the event, so its action and
// properties don't reach them.
void CQMLuaService::executeOnAvatarMileStoneProgress(const QMEvent& event)
{
    callHandlers(AvatarMilestoneProgress, event.item, event.count);
}

void CQMLuaService::executeTokenChanged(int token, int count)
{
    callHandlers(TokenChanged, token, count);
}

void CQMLuaService::executeRandomDrop(int sourceItem, int drop, int rolls, engine::Node* node)
{
    // A script may remove it before the next one is called.
    const engine::Ref<engine::Node> keep(node);
    // Without a node the handlers get three arguments, and a script that names a fourth finds nil
    // there.
    if (node)
        callHandlers(RandomDrop, sourceItem, drop, rolls, node);
    else
        callHandlers(RandomDrop, sourceItem, drop, rolls);
}

void CQMLuaService::executeLabBarnProductChangedCallback(int item)
{
    callHandlers(LabBarnProductChanged, item);
}

void CQMLuaService::executeOnUseRainOnMap(float share)
{
    callHandlers(UseRainOnMap, share);
}

void CQMLuaService::executeDevelopPointChanged()
{
    callHandlers(DevelopPointChanged);
}

void CQMLuaService::executeOnSubTaskProgressed(int task, int subTask, int before, int after,
                                               const std::string& storyType)
{
    callHandlers(SubTaskProgressed, task, subTask, before, after, storyType);
}

void CQMLuaService::executeOnTaskCompleted(int task, const std::string& storyType)
{
    callHandlers(TaskCompleted, task, storyType);
}

// Life

void CQMLuaService::postOpenState()
{
    tolua_Game_open(luaStack().getState());
}

// Features are shut down first, while the service is still as they know it. The error count comes
// after that, so that errors during the shutdown don't carry over.
void CQMLuaService::clear()
{
    Zentik::getEngine()->getFeatureManager()->shutdownAll();
    CLuaService::clear();
    dropRequests();
    g_nLuaErrorCount = 0;
    EventReactController::sharedInstance()->clear();
}

// Features hear that the data no longer counts as parsed before the base class resets. The script
// is required last, so that it runs in what the reset leaves behind.
void CQMLuaService::reset()
{
    const engine::LuaValue::List isParsed = {false};
    Zentik::getEngine()->getFeatureManager()->luaGlobal(Zentik::CFeatureManager::DataParsed, &isParsed);
    CLuaService::reset();
    LuaEngine::instance()->executeString("require \"ZAZiv\"");
}

void CQMLuaService::resetLuaData()
{
    // Nothing reads it, but it must have a name: it lasts until the function returns and so covers
    // the whole call below.
    const LuaStack::CollectionPause pause;
    Zentik::getEngine()->getFeatureManager()->luaGlobal(Zentik::CFeatureManager::DataReset);
}

void CQMLuaService::logPerfStart(const char* name, const char* step)
{
    if (m_isPerfBIEnabled)
        QMPerfSpeedBIManager::instance()->startRecord(name, step);
}

void CQMLuaService::logPerfStop(const char* name, const char* step)
{
    if (m_isPerfBIEnabled)
        QMPerfSpeedBIManager::instance()->stopRecord(name, step);
}

void CQMLuaService::onLuaError(const char* /*text*/)
{
    ++g_nLuaErrorCount;
}

// Whole numbers

int64_t CQMLuaService::stringToInt64(const char* text)
{
    // Reads as far as there are digits: "12ab" gives 12, a text without a leading number 0. What
    // is too large gives the nearest limit of the type.
    return text ? std::strtoll(text, nullptr, 10) : 0;
}

// A text keeps every digit, while a double is exact only up to 2^53: 9007199254740993 would become
// 9007199254740992.
engine::String* CQMLuaService::int64ToCCString(int64_t number)
{
    return engine::String::create(std::to_string(number));
}

int64_t CQMLuaService::addInt64(int64_t one, int64_t other)
{
    // Signed overflow is undefined in C++, unsigned addition wraps. So the largest value plus 1
    // gives the smallest one.
    return static_cast<int64_t>(static_cast<uint64_t>(one) + static_cast<uint64_t>(other));
}

// The values in brackets stand in for arguments that a script leaves out, so an event counts as 1
// unless it says otherwise.
static const auto event = engine::ScriptClass<QMEvent>("Game", "QMEvent")
                              .constructor<const char*, const char*, int, const char*>("", "", 1, "")
                              .field("action", &QMEvent::action)
                              .field("item", &QMEvent::item)
                              .field("count", &QMEvent::count)
                              .field("properties", &QMEvent::properties);

// Naming CLuaService as the base lets scripts use its methods on this class too. What is added by
// function() is called on the class, what is added by method() needs the service object.
static const auto binding = engine::ScriptClass<CQMLuaService, Zentik::CLuaService>("Game", "CQMLuaService")
                                .method("syncRequest", &CQMLuaService::syncRequest)
                                .function("stringToInt64", &CQMLuaService::stringToInt64)
                                .function("int64ToCCString", &CQMLuaService::int64ToCCString)
                                .function("isInt64Equal", &CQMLuaService::isInt64Equal)
                                .function("compareInt64", &CQMLuaService::compareInt64)
                                .function("addInt64", &CQMLuaService::addInt64)
                                .method("debugBreak", &CQMLuaService::debugBreak)
                                .method("onLuaError", &CQMLuaService::onLuaError)
                                .method("getLuaErrorPopup", &CQMLuaService::getLuaErrorPopup);
