#pragma once

#include "Engine/Script/LuaStack.h"

#include <map>
#include <string>

namespace Zentik
{
class CFeature;
class CResourceDownloadCollection;
class IDataObject;

/// Knows all scripted features and drives them together. A feature is there when the server lists it.
class CFeatureManager
{
public:
    /// Moments of the game that are reported to all scripts.
    enum ELuaGlobalCall : int
    {
        BeforeParsing = 0,
        HomeFarmLoaded = 1,
        SecondFarmLoaded = 2,
        FeatureUnlocked = 3,
        BeforeFeatureUnlock = 4,
        MapLoaded = 5,  ///< with the scene
        DataParsed = 6, ///< with true; with false after a reset
        DataReset = 7,
        MapExit = 8,        ///< with the scene
        WillSwitchInto = 9, ///< this and the next three with the farm
        SwitchedInto = 10,
        WillSwitchOutOf = 11,
        SwitchedOutOf = 12,
        WorkingSceneSet = 13,
        SceneLoaderExit = 17,
        MapObjectSelected = 18,
        MapStateChanged = 19, ///< with the state
        SceneSwitched = 20,
        HudEntered = 21 ///< with the scene
    };

    CFeatureManager();
    virtual ~CFeatureManager();
    CFeatureManager(const CFeatureManager&) = delete;
    CFeatureManager& operator=(const CFeatureManager&) = delete;

    /// The player's level: what he may soon use is downloaded.
    virtual int getLevel() const { return m_level; }
    virtual void setLevel(int level) { m_level = level; }
    /// A second farm is loaded beside the first, and its features come on top.
    virtual bool getFastSwitch() const { return m_fastSwitch; }
    virtual void setFastSwitch(bool on) { m_fastSwitch = on; }

    /// Takes the feature over. When its name is taken, the registered one stays.
    void add(CFeature* feature);
    /// Null for an unknown name.
    CFeature* getFeature(const char* name);
    void deleteAll();

    /// The server's list of features; null is an empty one.
    void parseFeatures(IDataObject* data);
    /// Hands each feature its part of the player's data; the next functions let it read that.
    void setParsingDataForAll(IDataObject* data);
    void performParsingForAll();
    void performParsingForFeature(const char* name);

    /// Kinds are bits of FeatureResType.
    void addDownloadResources(CResourceDownloadCollection* batch, int kinds);
    void addInnerDownloadResources(CResourceDownloadCollection* batch, bool neighbor);

    /// Loads a script of an enabled feature.
    bool loadScript(const char* feature, const char* file);
    /// Opens the feature with a sound, which may be null.
    void launch(const char* feature, const char* sound);
    void shutdown(const char* feature);
    void shutdownAll();

    /// Reports a moment to all scripts.
    void luaGlobal(ELuaGlobalCall moment, const engine::LuaValue::List* values = nullptr);

private:
    template <class Use> void forEachEnabled(Use use);

    std::map<std::string, engine::Ref<CFeature>> m_features;
    int m_level = 0;
    bool m_fastSwitch = false;
};
}
