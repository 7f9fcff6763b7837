#pragma once

#include "Game/Objects/Upgrade/CLevelupContext.h"

#include <string>

/// The level of the pet house or the pet slots. The pet scripts know what the next one requires.
class CPetSystemLevelupContext : public CLevelupContext
{
public:
    CPetSystemLevelupContext();

    using CLevelupContext::parseLevelupData;
    void parseLevelupData(const char* text, int length) override;
    std::string getLevelupRewardDesc() const;

protected:
    UpgradeCond makeCondition(const std::string& key, engine::Object* value) const override;
};
