#pragma once

#include "Framework/Resourcing/CResourceManager.h"

#include <array>
#include <string>

class StoreData;

namespace Zentik
{
class CResourceDownloadCollection;
}

/// Names, finds and downloads the game's remote content. A getter answers null for what can't be named; a loader
/// answers the path of what is on the device, or null after its download has begun. Paths last until the end of the
/// frame.
class CQMResourceManager : public Zentik::CResourceManager
{
public:
    // The resource version table comes in three parts.

    /// Each text is version#size#md5.
    void setRVVersion(const char* git, const char* svn, const char* conf);
    bool loadVersionTable(std::string& error);
    void saveRVVersion();

    const char* loadImage(const char* url, const char* name, const char* type, int priority) override;
    /// Uses a built-in picture in place of animated ones.
    const char* loadImageForAvatar(const char* url, const char* name, int priority);
    void onLogDownloadRequestToRUM(Zentik::CResourceWebRequest* request) override;
    void onImageResourceDownloaded(const char* path, const char* name, const char* type) override;
    void onImageResourceDownloadFailed(const char* path, const char* name, const char* type) override;
    void getResourceURL(const char* path, std::string& out, int serverIndex = 0);

    /// Only notes that this version has nothing left to copy: packaged files are read where they lie. Called on a
    /// worker thread.
    void copyBuiltInResourcesToCache();
    void copyLocalizablesToCache(bool force);
    void copyResourceVersionToCache();

    std::string resolveLuaScriptFilePath(const char* folder, const char* file);
    std::string resolveRCPromotionFilePath(const char* file);
    std::string resolvePackagePromotionFilePath(const char* file);
    std::string resolveLimitedTaskFilePath(const char* file, int storyId);
    std::string resolveLimitedTaskFilePath(const char* file, const char* storyId);

    /// By the type of a catalogue item.
    bool isResourceForMapObject(const char* type);
    bool isResourceForNeighborStatic(const char* type);

    Zentik::CRemoteResource* getResourceForMapObject(int itemId);
    Zentik::CRemoteResource* getResourceForThemeMapObject(int itemId, const char* theme);
    Zentik::CRemoteResource* getResourceForNeighborMapObject(int itemId);
    Zentik::CRemoteResource* getResourceForThemeNeighborMapObject(int itemId, const char* theme);
    Zentik::CRemoteResource* getResourceCommon(const char* name, const char* directory);
    /// With the seed icon a crop shows its seed.
    Zentik::CRemoteResource* getResourceForItemIcon(int itemId, bool seedIcon);
    Zentik::CRemoteResource* getResourceForTaskIcon(const char* path);
    Zentik::CRemoteResource* getResourceForRcMaker(const char* name);
    Zentik::CRemoteResource* getResourceForPath(const char* remote, const char* local);
    Zentik::CRemoteResource* getResourceForActivity(const char* name);
    Zentik::CRemoteResource* getResourceForVipPerksIcon(const char* name);
    Zentik::CRemoteResource* getResourceForAdImage(const char* url, const char* file);
    Zentik::CRemoteResource* getResourceForSingleItemPromotionIcon(int itemId);
    Zentik::CRemoteResource* getResourceForRCPromotion();
    Zentik::CRemoteResource* getResourceForPackagePromotion();
    Zentik::CRemoteResource* getResourceForLimitStory(const char* storyId);
    Zentik::CRemoteResource* getResourceForFestivalActivity();
    Zentik::CRemoteResource* getResourceForAnimAvatar(int id);
    /// 0 is the gift of the last update.
    Zentik::CRemoteResource* getResourceForLevelPreview(int level);
    Zentik::CRemoteResource* getResourceForLuaScript(const char* name);
    Zentik::CRemoteResource* getResourceForFishing(const char* name);
    Zentik::CRemoteResource* getResourceForFishingUI(const char* name);
    Zentik::CRemoteResource* getResourceForLocalizable();

    const char* loadResourceForPath(const char* remote, const char* local);
    const char* loadResourceForTaskIcon(const char* path, int priority = 3);
    const char* loadResourceForAchieveIcon(const char* path);
    const char* loadResourceForRcTree(const char* name);
    const char* loadResourceForItemIcon(int itemId, bool seedIcon = false, const char* type = "item", int priority = 3);
    const char* loadResourceForSingleItemPromotionIcon(int itemId);
    const char* loadResourceForActivity(const char* name);
    const char* loadResourceForVipPerksIcon(const char* name, const char* type, int priority);
    const char* loadResourceForLimitedStory(const char* storyId);

    // What the load steps download together

    void addResourcesForRV(Zentik::CResourceDownloadCollection* downloads);
    void addResourcesForMapObject(Zentik::CResourceDownloadCollection* downloads);
    void addResourcesForRoads(Zentik::CResourceDownloadCollection* downloads);
    void addResourcesForGeneral(Zentik::CResourceDownloadCollection* downloads);
    void addResourcesForFallingItem(Zentik::CResourceDownloadCollection* downloads);
    void addResourcesForMe(Zentik::CResourceDownloadCollection* downloads);
    void addResourcesForNeighborMapObject(Zentik::CResourceDownloadCollection* downloads);
    void addResourcesForFishing(Zentik::CResourceDownloadCollection* downloads);
    void addResourcesForHalloween(Zentik::CResourceDownloadCollection* downloads);
    void addResourcesFromLua(Zentik::CResourceDownloadCollection* downloads, int loadMode);
    void addResourcesForGameConfigs(Zentik::CResourceDownloadCollection* downloads, bool forced);
    void addResourcesForJsonSettings(Zentik::CResourceDownloadCollection* downloads);
    void addResourcesForLuaScripts(Zentik::CResourceDownloadCollection* downloads);

    // What the player will need in the next levels

    void scheduleBackgroundLoad();
    /// Leaves the level as it is when there is nothing to preload.
    void addResourcesForPreLoad(Zentik::CResourceDownloadCollection* downloads, int& targetLevel);
    bool willPreLoad(StoreData* item, int fromLevel, int toLevel);
    void saveLoadedLevel(int level);

    virtual int getPreLoadFromLevel() const { return m_preLoadFromLevel; }
    virtual void setPreLoadFromLevel(int level) { m_preLoadFromLevel = level; }
    virtual bool getPreLoadInLoading() const { return m_preLoadInLoading; }
    virtual void setPreLoadInLoading(bool on) { m_preLoadInLoading = on; }
    virtual bool getPreLoadInBackground() const { return m_preLoadInBackground; }
    virtual void setPreLoadInBackground(bool on) { m_preLoadInBackground = on; }

private:
    static constexpr int usualPriority = 3;

    std::string resolveFile(const std::string& folder, const char* file) const;

    /// In the order in which the server names them: git, svn, conf. Null for one that it didn't name.
    std::array<Zentik::CRemoteResource*, 3> m_tableParts{};
    bool m_hasCopiedLocalizables = false;
    int m_preLoadFromLevel = 5;
    bool m_preLoadInLoading = false;
    bool m_preLoadInBackground = true;
};
