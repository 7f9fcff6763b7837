#pragma once

#include "Engine/Action/Action.h"
#include "Engine/Base/Callback.h"
#include "Engine/Script/ScriptHandler.h"

/// Counts from one number to another and reports each step. The handlers get an engine::Float.
class RunNumber : public engine::IntervalAction
{
public:
    static RunNumber* create(float duration, float from, float to);
    bool init(float duration, float from, float to);

    void setUpdateHandler(const engine::Callback<engine::Object*>& handler) { m_handler = handler; }
    void setUpdateHandler(int luaHandler) { m_script.reset(luaHandler); }

    /// The copy has no handlers.
    engine::Object* copyWithZone(void* zone) override;
    void startWithTarget(engine::Node* target) override;
    void update(float t) override;

private:
    float m_from = 0;
    float m_to = 0;
    float m_delta = 0;
    engine::Callback<engine::Object*> m_handler;
    engine::ScriptHandler m_script;
};
