#pragma once

#include "Game/Objects/Upgrade/CLuaLevelupContext.h"

/// What each level of a skill asks for: items and coins by count, events with their target and price.
class SkillLevelUpConfig : public CLuaConfig
{
};
