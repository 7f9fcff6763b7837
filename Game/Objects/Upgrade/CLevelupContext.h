#pragma once

#include "Engine/Base/Dictionary.h"

#include <memory>
#include <string>

namespace Zentik
{
class IDataObject;
}
class CLevelupConfig;
class CLevelupDummyAreaBase;
class IFeatureLevelupCallback;
struct UpgradeCond;

/// A feature's level and its progress towards the next one. For the upgrade panel it stands for a building.
class CLevelupContext : public engine::Object
{
public:
    CLevelupContext();
    ~CLevelupContext() override;

    /// The next level, from nothing.
    virtual void levelup();
    virtual void parseLevelupData(Zentik::IDataObject* data);
    virtual void parseLevelupConfig(Zentik::IDataObject* data);
    /// How many of the item went into all levels up to now.
    virtual int itemConsumedInLevelUp(int itemId);
    /// For counts that come from the game as it is.
    virtual void updateObtainedInfo() {}
    /// Counts by condition.
    virtual engine::Dictionary* getObtainedMaterial();
    /// Shows the next level to the panel.
    virtual void updateAreaBaseForLevelup();
    /// The part of it that the next level asks for.
    void updateRequiredInfo();
    virtual int getCurrentLevel() const { return m_currentLevel; }
    virtual void setCurrentLevel(int level) { m_currentLevel = level; }
    virtual int getInitLevel() const { return m_initLevel; }
    virtual void setInitLevel(unsigned level) { m_initLevel = static_cast<int>(level); }
    /// Lives longer. May be null.
    virtual IFeatureLevelupCallback* getFeatureLevelupCallback() const { return m_callback; }
    virtual void setFeatureLevelupCallback(IFeatureLevelupCallback* callback) { m_callback = callback; }

    void clear();
    /// Forgets only the progress.
    void clearLevelUpData();
    /// What the panel takes for a building.
    CLevelupDummyAreaBase* getDummyAreaBase();
    /// Everything for the next level is there.
    bool checkWillLevelup() const;
    /// There is a next level.
    bool canLevelup() const;
    int getMaxLevel() const;
    CLevelupConfig* getLevelupConfig() const;
    engine::Dictionary* getLevelupConfigByLevel(int level) const;
    /// The progress: counts by condition.
    engine::Dictionary* getLevelupData() const { return m_levelupData.get(); }

protected:
    /// One requirement for the panel. The value is as the configuration keeps it.
    virtual UpgradeCond makeCondition(const std::string& key, const engine::Object* value) const;

    engine::Ref<CLevelupConfig> m_config; ///< a context with other requirements puts its own here
    engine::Ref<CLevelupDummyAreaBase> m_dummyAreaBase;
    engine::Ref<engine::Dictionary> m_levelupData;
    int m_currentLevel = 1;
    int m_initLevel = 1;
    IFeatureLevelupCallback* m_callback = nullptr;
};
