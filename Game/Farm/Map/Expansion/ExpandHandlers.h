#pragma once

#include "Engine/Base/Object.h"
#include "Engine/Script/LuaStack.h"
#include "Engine/Script/ScriptHandler.h"

#include <map>

/// Steps of unlocking land that a script can take over.
enum ExpandHandlerKey : int
{
    kOnExpandDialogClosed = 1,
    kIsTileCanExpand = 2,
    kOnBlinkTile = 3,
    kOnExpand = 4,
    kOnSetupTask = 5,
    kOnGetExpandTitle = 6,
    kCheckTasksCompleted = 7,
    kOnExpandCanceled = 8,
    kOnTouchEnded = 9,
    kOnShowTipsLayer = 10,
    kOnGotExpandDialog = 11
};

/// The script functions for those steps.
class ExpandHandlers
{
public:
    void set(int key, int handler) { m_handlers[key].reset(handler); }
    bool isEmpty() const { return m_handlers.empty(); }
    bool has(int key) const { return m_handlers.count(key); }

    /// Nothing happens without a function.
    void run(int key, const engine::LuaValue::List& arguments = {}) const;
    /// The function's first result: a boxed value or an object. Null without a function or an answer.
    engine::Ref<engine::Object> ask(int key, const engine::LuaValue::List& arguments) const;

private:
    std::map<int, engine::ScriptHandler> m_handlers;
};
