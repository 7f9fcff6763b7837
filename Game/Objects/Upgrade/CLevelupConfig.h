#pragma once

#include "Engine/Base/Dictionary.h"

namespace Zentik
{
class IDataObject;
}

/// What each level of a feature requires: for every level a dictionary of counts, as texts, by item id.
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
    /// Whether the keys are item ids, or texts.
    bool isConfigInt() const { return m_isConfigInt; }
    void setConfigInt(bool isInt) { m_isConfigInt = isInt; }

protected:
    int m_maxLevel = 0;
    engine::Ref<engine::Dictionary> m_levels;
    bool m_isConfigInt = true;
};
