#pragma once

#include "Game/Objects/Upgrade/CLevelupContext.h"

class CLuaLevelupController;

/// Level and progress of an object whose rules are scripts.
class CLuaLevelupContext : public CLevelupContext
{
public:
    /// The controller asks the scripts. It lives longer.
    explicit CLuaLevelupContext(CLuaLevelupController* controller);

    void updateObtainedInfo() override;
    using CLevelupContext::parseLevelupConfig;
    /// All levels as JSON: {"2": {"30001": 5, "coins": 200}}.
    void parseLevelupConfig(const char* json, int length) override;

protected:
    UpgradeCond makeCondition(const std::string& key, engine::Object* value) const override;

private:
    CLuaLevelupController* m_controller;
};
