#pragma once

#include "Engine/Base/Dictionary.h"

#include <string>

namespace Zentik
{
class IDataObject;
}

/// What each level of a feature asks for, as texts: by item, "coins" or the name of an event a count, or a dictionary
/// of details. readUpgradeCond() tells what an entry means.
class CLevelupConfig : public engine::Object
{
public:
    CLevelupConfig();
    ~CLevelupConfig() override;

    /// Replaces everything.
    void parse(Zentik::IDataObject* data);
    virtual engine::Dictionary* createOneLevelConfigDict(Zentik::IDataObject* data);
    void addConfig(int level, engine::Dictionary* requirements);
    /// What leads from the level before to this one. Null for none.
    engine::Dictionary* getConfig(int level) const;
    void clear();

    /// The highest one ever added.
    int getMaxLevel() const { return m_maxLevel; }
    int getLevelupCount() const;
    /// Whether all keys are items, and numbers for scripts that list them.
    bool isConfigInt() const { return m_isConfigInt; }
    void setConfigInt(bool isInt) { m_isConfigInt = isInt; }
    /// Puts a value into a table of this kind.
    void put(engine::Dictionary* table, const std::string& key, engine::Object* value) const;

protected:
    int m_maxLevel = 0;
    engine::Ref<engine::Dictionary> m_levels;
    bool m_isConfigInt = true;
};

// Features know their tables by these names.
using CLuaConfig = CLevelupConfig;
using CNpcLevelUpConfig = CLevelupConfig;
using CPetLevelupConfig = CLevelupConfig;
using CruiserLevelUpConfig = CLevelupConfig;
using MarketLevelUpConfig = CLevelupConfig;
using SkillLevelUpConfig = CLevelupConfig;
