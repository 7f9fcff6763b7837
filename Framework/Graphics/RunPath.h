#pragma once

#include "Engine/Action/Action.h"
#include "Engine/Base/Callback.h"
#include "Engine/Script/ScriptHandler.h"

namespace engine
{
class PointArray;
}

/// Holds a path and takes up its duration. It moves nothing and calls nobody.
class RunPath : public engine::IntervalAction
{
public:
    static RunPath* create(float duration, engine::PointArray* points);
    ~RunPath() override;
    bool init(float duration, engine::PointArray* points);

    void setUpdateHandler(const engine::Callback<engine::Object*>& handler) { m_handler = handler; }
    void setUpdateHandler(int luaHandler) { m_script.reset(luaHandler); }

    /// The copy has no handlers.
    engine::Object* copyWithZone(void* zone) override;
    void update(float) override {}

private:
    engine::Ref<engine::PointArray> m_points;
    engine::Callback<engine::Object*> m_handler;
    engine::ScriptHandler m_script;
};
