#pragma once

#include "Game/Objects/Upgrade/CLevelupConfig.h"
#include "Game/Objects/Upgrade/CLevelupContext.h"

#include <cstddef>

class CLuaLevelupController;

/// What each level costs, as a script gave it: counts by keys that the script chose.
class CLuaConfig : public CLevelupConfig
{
public:
    CLuaConfig() { setConfigInt(false); }
    engine::Dictionary* createOneLevelConfigDict(Zentik::IDataObject* data) override;
};

/// Level and progress of an object whose rules are scripts.
class CLuaLevelupContext : public CLevelupContext
{
public:
    /// The controller asks the scripts. It lives longer.
    explicit CLuaLevelupContext(CLuaLevelupController* controller);

    void updateObtainedInfo() override;
    void updateAreaBaseForLevelup() override;
    using CLevelupContext::parseLevelupConfig;
    /// All levels as JSON: {"2": {"30001": 5, "coins": 200}}.
    virtual void parseLevelupConfig(const char* json, size_t length);

    /// What was delivered for the next level.
    void addLevelupData(const char* key, int value);

private:
    CLuaLevelupController* m_controller;
};
