/*
 * Turns catalogue ids, names and paths into remote resources. A getter pairs a path on the servers
 * with a local name and a resource type and obtains the object from the application's resource
 * manager, without starting a download. Null stands for an unknown id or a missing text, so
 * callers have to expect it. The load methods call the matching getter and hand its result,
 * possibly null, to loadResource with a key, a type text and a priority; only the one for limited
 * stories checks for and starts the download itself.
 */
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/StoreData.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/Settings/AppUpdate/CUpdateGiftController.h"
#include "Library/Util/CStringHelper.h"

#include <algorithm>
#include <iterator>

using Zentik::CRemoteResource;
using Zentik::CStringHelper;

namespace
{
/// Items of these types have a package each.
constexpr const char* mapObjectTypes[] = {"animals", "buildings", "decorations", "collectable",
                                          "gear",    "seeds",     "trees",       "special_events",
                                          "special", "road",      "friend_tree", "soil"};
/// On a neighbour's farm these are still pictures.
constexpr const char* neighborStaticTypes[] = {"animals", "gear"};

// The length of the array is deduced, so a type is added by extending its list alone.
template <size_t N> bool isOneOf(const char* const (&texts)[N], const char* text)
{
    return std::any_of(std::begin(texts), std::end(texts),
                       [text](const char* other) { return CStringHelper::isStringEqual(text, other); });
}

/// The folder of the servers in which an item's packages lie.
std::string folderOf(const StoreData& item)
{
    // Sprinklers lie with the buildings whatever their own type is: sprinkler 142 is fetched from
    // assets/buildings/142.zip.
    return "assets/" + (item.isSprinkler() ? "buildings" : item.getType()) + "/";
}

CRemoteResource* get(const std::string& remote, const std::string& local, Zentik::ResourceType type)
{
    return getApp()->getResourceManager()->getRemoteResource(remote.c_str(), local.c_str(), type, false);
}

CRemoteResource* getZip(const std::string& remote, const std::string& local)
{
    return get(remote, local, Zentik::ResourceTypeZip);
}

/// For one that holds the files of its folder, not the folder.
CRemoteResource* getZipOfFiles(const std::string& remote, const std::string& local)
{
    CRemoteResource* const resource = getZip(remote, local);
    resource->setLocalAsFullPath(true);
    return resource;
}

CRemoteResource* getPicture(const std::string& remote, const std::string& local)
{
    return get(remote, local, Zentik::ResourceTypeFile);
}
}

bool CQMResourceManager::isResourceForMapObject(const char* type)
{
    return isOneOf(mapObjectTypes, type);
}

// Both types are map object types as well, so a caller that uses the two tests has to ask this one
// first.
bool CQMResourceManager::isResourceForNeighborStatic(const char* type)
{
    return isOneOf(neighborStaticTypes, type);
}

// Map objects

CRemoteResource* CQMResourceManager::getResourceForMapObject(int itemId)
{
    // An item 5201 of type "decorations" would give assets/decorations/5201.zip, stored locally as
    // 5201. An id without a catalogue entry gives null, because its folder cannot be known.
    const StoreData* const item = GlobalData::instance()->getStoreData(itemId);
    const std::string id = std::to_string(itemId);
    return item ? getZip(folderOf(*item) + id + ".zip", id) : nullptr;
}

CRemoteResource* CQMResourceManager::getResourceForThemeMapObject(int itemId, const char* theme)
{
    const StoreData* const item = GlobalData::instance()->getStoreData(itemId);
    // An empty theme is refused too; it would otherwise lead to a name that ends in the
    // underscore, such as 5201_.
    if (!item || CStringHelper::isNullOrEmpty(theme))
        return nullptr;
    const std::string name = std::to_string(itemId) + "_" + theme;
    return getZipOfFiles(folderOf(*item) + name + ".zip", name);
}

CRemoteResource* CQMResourceManager::getResourceForNeighborMapObject(int itemId)
{
    // The remote and local names differ in kind: 5201_neighbor.zip on the servers is
    // 5201_neighbor.png on the device, and the resource type marks this sort of archive.
    const StoreData* const item = GlobalData::instance()->getStoreData(itemId);
    const std::string name = std::to_string(itemId) + "_neighbor";
    return item ? get(folderOf(*item) + name + ".zip", name + ".png", Zentik::ResourceTypeNeighborZip) : nullptr;
}

CRemoteResource* CQMResourceManager::getResourceForThemeNeighborMapObject(int itemId, const char* theme)
{
    const StoreData* const item = GlobalData::instance()->getStoreData(itemId);
    if (!item || !theme)
        return nullptr;
    const std::string name = std::to_string(itemId) + "_neighbor_" + theme;
    return get(folderOf(*item) + name + ".zip", name + ".png", Zentik::ResourceTypeNeighborZip);
}

CRemoteResource* CQMResourceManager::getResourceCommon(const char* name, const char* directory)
{
    // Both pointers are tested before a text is built from them, since a std::string must not be
    // made from null.
    return name && directory ? getZip(std::string("assets/") + directory + "/" + name + ".zip", name) : nullptr;
}

// Pictures

CRemoteResource* CQMResourceManager::getResourceForItemIcon(int itemId, bool seedIcon)
{
    const StoreData* const item = GlobalData::instance()->getStoreData(itemId);
    if (!item)
        return nullptr;
    // The id may be replaced twice below. If the seed's icon is wanted, an item 300 whose producer
    // 120 is an ordinary seed gives icon/120.png; a producer of another type or of the kind
    // "rare_seeds" leaves it at 300.
    int icon = itemId;
    if (seedIcon && item->getProducer() > 0)
    {
        const StoreData* const seed = GlobalData::instance()->getStoreData(item->getProducer());
        if (seed && seed->getType() == "seeds" && seed->getKind() != "rare_seeds")
            icon = item->getProducer();
    }
    // Runs last, so for an avatar a positive url wins over the choice above: url 77 gives
    // icon/77.png. The url is read as a number and is not looked up in the catalogue.
    if (item->getType() == "avatar" && item->getIntValue("url") > 0)
        icon = item->getIntValue("url");
    const std::string name = std::to_string(icon) + ".png";
    return getPicture("icon/" + name, name);
}

CRemoteResource* CQMResourceManager::getResourceForTaskIcon(const char* path)
{
    // A path images/a.png is fetched from assets/images/a.png but keeps its short form on the
    // device.
    return CStringHelper::isNullOrEmpty(path) ? nullptr : getPicture(std::string("assets/") + path, path);
}

CRemoteResource* CQMResourceManager::getResourceForRcMaker(const char* name)
{
    return CStringHelper::isNullOrEmpty(name) ? nullptr : getPicture(std::string("assets/rc_maker/") + name, name);
}

CRemoteResource* CQMResourceManager::getResourceForPath(const char* remote, const char* local)
{
    if (CStringHelper::isNullOrEmpty(remote) || CStringHelper::isNullOrEmpty(local))
        return nullptr;
    return getPicture(remote, local);
}

CRemoteResource* CQMResourceManager::getResourceForActivity(const char* name)
{
    // The same text serves as remote and local path, and the check for empty text is left to
    // getResourceForPath.
    return getResourceForPath(name, name);
}

CRemoteResource* CQMResourceManager::getResourceForVipPerksIcon(const char* name)
{
    if (CStringHelper::isNullOrEmpty(name))
        return nullptr;
    const std::string file = std::string(name) + ".png";
    return getPicture("vip/" + file, file);
}

CRemoteResource* CQMResourceManager::getResourceForAdImage(const char* url, const char* file)
{
    if (CStringHelper::isNullOrEmpty(url) || CStringHelper::isNullOrEmpty(file))
        return nullptr;
    return get(url, file, Zentik::ResourceTypeUrl);
}

CRemoteResource* CQMResourceManager::getResourceForSingleItemPromotionIcon(int itemId)
{
    const std::string name = std::to_string(itemId) + "_promotion.png";
    return GlobalData::instance()->getStoreData(itemId) ? getPicture("assets/rc_promotion/" + name, name) : nullptr;
}

// Packages of features

CRemoteResource* CQMResourceManager::getResourceForRCPromotion()
{
    return getResourceCommon(("rc_promotion_" + getResourceFolderForDevice()).c_str(), "rc_promotion");
}

CRemoteResource* CQMResourceManager::getResourceForPackagePromotion()
{
    // Shares the remote folder rc_promotion with getResourceForRCPromotion; only the name of the
    // archive differs.
    return getResourceCommon(("package_promotion_" + getResourceFolderForDevice()).c_str(), "rc_promotion");
}

CRemoteResource* CQMResourceManager::getResourceForLimitStory(const char* storyId)
{
    // A null id has to be caught before it is appended to the name. On a device whose folder is
    // hd, story 31 gives assets/task_limit/task_limit_31_hd.zip.
    if (!storyId)
        return nullptr;
    const std::string name = std::string("task_limit_") + storyId + "_" + getResourceFolderForDevice();
    return getResourceCommon(name.c_str(), "task_limit");
}

CRemoteResource* CQMResourceManager::getResourceForFestivalActivity()
{
    const std::string& folder = getResourceFolderForDevice();
    return get("assets/festival/festival_" + folder + ".zip", folder + "/festival.zip", Zentik::ResourceTypeKeptZip);
}

CRemoteResource* CQMResourceManager::getResourceForAnimAvatar(int id)
{
    return getResourceCommon(std::to_string(id).c_str(), "animated_avatar");
}

CRemoteResource* CQMResourceManager::getResourceForLevelPreview(int level)
{
    // Level 12 gives levelreward_12. Level 0 is a special case that stands for the gift of an
    // update, named after the gift's version; below 0 there is no package.
    if (level < 0)
        return nullptr;
    const std::string name = level ? "levelreward_" + std::to_string(level)
                                   : "updatereward_" + controllers()->getUpdatingGiftController()->getGiftVersion();
    return getZipOfFiles("assets/levelreward/" + name + ".zip", name);
}

CRemoteResource* CQMResourceManager::getResourceForLuaScript(const char* name)
{
    return getResourceCommon(name, "lua_script");
}

CRemoteResource* CQMResourceManager::getResourceForFishing(const char* name)
{
    return CStringHelper::isNullOrEmpty(name) ? nullptr : getResourceCommon(name, "fishing");
}

CRemoteResource* CQMResourceManager::getResourceForFishingUI(const char* name)
{
    return CStringHelper::isNullOrEmpty(name) ? nullptr : getZipOfFiles(std::string("ui/") + name + ".zip", name);
}

CRemoteResource* CQMResourceManager::getResourceForLocalizable()
{
    // In both systems the texts go to the same local name, such as en.lproj. Without the new
    // system the archive is named after the current language; with it, the remote folder uses the
    // servers' own name for the language, while the local name still follows the current one.
    const CQMLocalizationManager* const texts = getApp()->getLocalizationManager();
    const std::string local = texts->getCurrentLanguage() + ".lproj";
    if (!texts->getUseNewLocSystem())
        return getZip("assets/localizable/" + local + ".zip", local);

    CRemoteResource* const resource =
        getZipOfFiles(std::string("conf_data/i18n/") + texts->getServerLanguage() + "/localstring.zip", local);
    // Clearing first keeps the list at these two files, even if the manager hands back a resource
    // that an earlier call has prepared.
    resource->clearZipMembers();
    resource->addZipMember("Localizable.strings");
    resource->addZipMember("InfoPlist.strings");
    return resource;
}

// Loads

const char* CQMResourceManager::loadResourceForPath(const char* remote, const char* local)
{
    return loadResource(getResourceForPath(remote, local), remote, "pic", usualPriority);
}

const char* CQMResourceManager::loadResourceForTaskIcon(const char* path, int priority)
{
    return loadResource(getResourceForTaskIcon(path), path, "task", priority);
}

const char* CQMResourceManager::loadResourceForAchieveIcon(const char* path)
{
    return loadResource(getResourceForTaskIcon(path), path, "achieve", usualPriority);
}

const char* CQMResourceManager::loadResourceForRcTree(const char* name)
{
    return loadResource(getResourceForRcMaker(name), name, "rctree", usualPriority);
}

const char* CQMResourceManager::loadResourceForItemIcon(int itemId, bool seedIcon, const char* type, int priority)
{
    // The key is the id asked for, not that of the picture chosen: item 300 shown with icon 120 is
    // still loaded under 300.
    return loadResource(getResourceForItemIcon(itemId, seedIcon), std::to_string(itemId).c_str(), type, priority);
}

const char* CQMResourceManager::loadResourceForSingleItemPromotionIcon(int itemId)
{
    // Has to match the local name that getResourceForSingleItemPromotionIcon builds.
    const std::string name = std::to_string(itemId) + "_promotion.png";
    return loadResource(getResourceForSingleItemPromotionIcon(itemId), name.c_str(), "item", usualPriority);
}

const char* CQMResourceManager::loadResourceForActivity(const char* name)
{
    return loadResource(getResourceForActivity(name), name, "activity", usualPriority);
}

const char* CQMResourceManager::loadResourceForVipPerksIcon(const char* name, const char* type, int priority)
{
    return loadResource(getResourceForVipPerksIcon(name), name, type, priority);
}

const char* CQMResourceManager::loadResourceForLimitedStory(const char* storyId)
{
    // A path is returned only when no download is needed. Null means either that there is no
    // resource or that its download has just been asked for. A null storyId leads to a null
    // resource, so the method returns before the id is used again.
    CRemoteResource* const resource = getResourceForLimitStory(storyId);
    std::string path;
    if (!resource)
        return nullptr;
    if (!isNeedDownload(resource, path))
        return resource->getLocalPath();
    // The path has to be filled in before startDownload reads it.
    getZipFullLocalPath(resource, path);
    startDownload(resource, storyId, "limited_story", path.c_str(), usualPriority);
    return nullptr;
}
