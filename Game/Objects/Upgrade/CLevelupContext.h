#pragma once

#include "Engine/Base/Dictionary.h"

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
    /// What was put in for the next level.
    virtual void parseLevelupData(Zentik::IDataObject* data);
    /// What each level asks for.
    virtual void parseLevelupConfig(Zentik::IDataObject* data);
    /// The same from JSON texts of scripts, with their lengths in bytes.
    virtual void parseLevelupData(const char* json, int length);
    virtual void parseLevelupConfig(const char* json, int length);
    /// Of the first one, a single count.
    void addLevelupData(const char* key, int count);
    /// How many of the item went into all levels up to now.
    virtual int itemConsumedInLevelUp(int itemId);
    /// Notes how far the player is with the events that the next level asks for.
    virtual void updateObtainedInfo();
    /// The player has paid for what is missing of an event or of coins.
    void skip(const char* key, int missing);
    /// The same as getLevelupData(), for the panel.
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
    /// Shows the next level in the upgrade panel.
    void showPanel();
    /// What the panel takes for a building.
    CLevelupDummyAreaBase* getDummyAreaBase();
    /// Everything for the next level is there.
    bool checkWillLevelup() const;
    /// There is a next level.
    bool canLevelup() const;
    int getMaxLevel() const;
    CLevelupConfig* getLevelupConfig() const;
    engine::Dictionary* getLevelupConfigByLevel(int level) const;
    /// What was put in for the next level: counts by item, "coins" or event.
    engine::Dictionary* getLevelupData() const { return m_levelupData.get(); }

protected:
    /// One entry of the configuration.
    virtual UpgradeCond makeCondition(const std::string& key, engine::Object* value) const;
    /// Some features have two sides, of which the other one counts events for itself.
    virtual bool isOtherSide() const { return false; }

    engine::Ref<CLevelupConfig> m_config;
    engine::Ref<CLevelupDummyAreaBase> m_dummyAreaBase;
    engine::Ref<engine::Dictionary> m_levelupData;
    int m_currentLevel = 1;
    int m_initLevel = 1;
    IFeatureLevelupCallback* m_callback = nullptr;
};
