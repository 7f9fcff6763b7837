#pragma once

#include "Game/MapObject/Upgrade/CLevelupConfig.h"
#include "Game/MapObject/Upgrade/CLevelupContext.h"

class CLuaLevelupContext;
class CLuaLevelupController;

/// What each level costs, as a script has given it. The keys are texts.
class CLuaConfig : public CLevelupConfig
{
public:
    /// The context owns it.
    explicit CLuaConfig(CLuaLevelupContext* context);
    engine::Dictionary* createOneLevelConfigDict(Zentik::IDataObject* data) override;
};

/// Level and progress of an object whose rules are scripts.
class CLuaLevelupContext : public CLevelupContext
{
public:
    /// The controller owns it.
    explicit CLuaLevelupContext(CLuaLevelupController* controller);

    CLuaLevelupController* getController() const { return m_controller; }
    using CLevelupContext::parseLevelupConfig;
    /// The levels as JSON.
    virtual void parseLevelupConfig(const char* text, int length);
    void addLevelupData(const char* key, int value);

    int itemConsumedInLevelUp(int itemId) override;
    void updateObtainedInfo() override;
    void updateAreaBaseForLevelup() override;

private:
    CLuaLevelupController* m_controller;
};
