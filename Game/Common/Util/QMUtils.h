#pragma once

#include "Engine/Base/Geometry.h"

#include <cstdint>
#include <map>
#include <string>
#include <vector>

namespace engine
{
class Array;
class Dictionary;
class Image;
class MenuItem;
class Node;
class Object;
class String;
}

enum IconType : int;
struct MapPosition;
class StoreData;

/// Resource folders, calls to Java, and small helpers for all features.
class QMUtils
{
public:
    // Where an item's pictures and files lie: in the downloads, or else in what comes with the application.

    /// Kinds of rewards that are named by a word.
    enum StoreItemType : int
    {
        StoreItemTypeRC = 1,
        StoreItemTypeCoins = 2,
        StoreItemTypeOP = 3,
        StoreItemTypeGas = 4,
        StoreItemTypePower = 5,
        StoreItemTypeGift = 6,
        StoreItemTypeBarn = 7,
        StoreItemTypeId = 8, ///< the word is an item id
        StoreItemTypeInvalid = 9
    };

    /// The root of the downloads, without a slash at the end.
    static std::string getResourcePath();
    /// The folder that comes with the application.
    static std::string getAppropriateResourcePath();
    static std::string getLocalItemResourcesPath() { return getAppropriateResourcePath(); }
    /// The root from which an item loads; for a neighbour's farm it may have a picture of its own.
    static std::string getDocumentResourcePath(bool neighbor, int itemId);
    /// The file's path, or only the root that it is under. Empty when it is nowhere.
    static std::string getAvailableResourcePath(const std::string& file, bool folderOnly = false);
    static bool fileExistsAtPath(const std::string& path);
    static bool isImageResourceAvailable(const std::string& path) { return fileExistsAtPath(path); }
    /// Among the downloads.
    static bool isFileExsitInResource(const std::string& name);
    static bool isResourceAvailable(int itemId);
    /// Hands back the name.
    static std::string DynamicgetResourceFilePath(const std::string& name, const std::string&) { return name; }
    static void createDirectoryIfNotExist(const std::string& path);
    /// The item's "maker.json" as dictionaries, arrays and strings. Null when it is missing or wrong.
    static engine::Object* convertToCType(int itemId);
    static engine::Object* convertDocumentToCObject(const std::string& json);
    static engine::Object* parse(const std::string& path);
    /// The file's name without folder and endings.
    static engine::String* getImageName(const std::string& path);
    /// Whether objects of this category stand still here, because the farm is a neighbour's.
    static bool isNeighborStaticImage(const std::string& category);
    /// Where the game may write, with a slash at the end.
    static std::string getDocumentPath();
    static std::string discardSlashFromResourceDictionary();

    static StoreItemType getStoreItemType(const std::string& word);
    /// None for the kinds of items.
    static IconType getIconType(StoreItemType type);
    /// Whether the kind's icon is a frame of a loaded sheet.
    static bool loadImageFromPlist(StoreItemType type);
    /// Empty for a kind without one.
    static std::string storeItemImagePath(StoreItemType type, int id);

    // What the Java side knows and does. Without it texts are empty, numbers 0 and answers no.

    /// The last one that was learned.
    static const std::string& getProxyServer();
    static std::string getDNSServersForCURL();
    static std::string getDeviceGAID();
    static void getDeviceModel(std::string& out);
    static void getDeviceVersion(std::string& out);
    static void getIMEI(std::string& out);
    static void getIMSI(std::string& out);
    static std::string getIPByHostName(const std::string& host);
    static std::string hAndroidsha256(const std::string& key, const std::string& text);
    static bool isDeviceKindle();
    static bool isReachableViaWiFi();
    /// Has less room than the server's settings ask for.
    static bool isDeviceNearlyFull();
    static int getTotalRAM();
    static int getTotalAppHeapMemorySize();
    static int getTotalSystemAvailableMemorySize();
    static float getUsedMemory();
    static float getTimeDifference(int timestamp);
    static bool openAppURL(const std::string& url, const std::string& = {});
    static void exitGame();
    static void maintainAlert();
    static void killApp();
    static void nativeCrashed();
    static void saveCrash();
    static void uploadInstallEvent(const std::string& text);
    static void uploadUpdateEvent(const std::string& text);
    static void uploadPurchaseEvent(double amount, const std::string& currency);
    static void showLikeUsAlert();
    static void showUpdateAlert();
    /// The event centre tells how it ended.
    static void saveImageToPhotoLibrary(engine::Image* image);
    static void submitAchievement(const std::string& id, float progress);

    // What this platform has no use for

    static void hideAdBanner() {}
    static void showAdBanner() {}
    static void showAchievements() {}
    static void getGooglePlayUser() {}
    static void loginGooglePlay() {}
    static void logoutGooglePlay() {}
    static bool isGooglePlayConnected() { return false; }
    static void showGooglePlayAchievements() {}
    static void incrementGooglePlayAchievements(const std::string&, int) {}
    static void setGooglePlayAchievementsSteps(const std::string&, int) {}
    static void unlockGooglePlayAchievement(const std::string&) {}
    static void registerNotification() {}
    static void gotoAppMarket() {}
    static void onPaymentResponse(bool, int) {}
    static void setPurchaseUid(const std::string&) {}
    static void checkOngoingPurchases() {}
    static void uploadRegistrationEvent() {}
    static void printCurrentTime() {}

    static std::string getDeviceTypeForAd() { return "android"; }
    static std::string getDeviceConnectionState() { return "Wifi"; }
    static std::string getScreenPostfixForAd();
    static bool isPVRSupportedDevice();

    // Purchases

    static void buyProduct(StoreData* item);
    static void buyMultipleProduct(StoreData* item, const std::string& payload);
    static void loadStore();

    // Chance

    /// An id, by weight. 0 without any weight.
    static int idFromRandomMap(const std::map<int, int>& weights);
    /// A position from 1 on, by weight. -1 without any weight.
    static int indexFromRandomVec(const std::vector<int>& weights);
    /// From min to below max, with so many decimals.
    static float numberFromRandomTwoNum(float min, float max, int decimals);

    // Time

    /// A clock in milliseconds that runs over: only its spans mean something.
    static int getMilliCount();
    static int getMilliSpan(int start);
    static int getSecondsFromGMT();
    /// Such as "+0530".
    static std::string getDeviceTimeZone();

    // Texts and collections

    static std::string joinString(engine::Array* strings, const std::string& separator);
    static void appendString(engine::String* string, const std::string& text);
    static void removeStringFromArray(engine::Array* array, const std::string& text);
    /// -1 when there is none.
    static int getIndexOfObject(engine::Array* array, engine::String* string);
    static bool isNumber(const std::string& text);
    static bool isValid(const char* text) { return text && *text; }
    static void copyDictionaryElements(engine::Dictionary* target, engine::Dictionary* source);
    static void addObjectsToDictionary(engine::Dictionary* target, engine::Dictionary* source);
    /// With "*" in place of censored words.
    static std::string censorString(const std::string& text);

    // The game's data

    /// The drawing order of a tile.
    static int zIndexAtGridPoint(const MapPosition& position);
    static int zIndexAtGridPoint(int x, int y) { return x + y; }
    /// "x,y".
    static engine::Point getPointFromString(engine::String* text);
    static engine::Point getScaledPointFromString(engine::String* text);
    static bool isIdValidForPollination(int flower, StoreData* item);
    /// How long an item is still sold; empty for one without a limit.
    static std::string getDaysOrHoursString(StoreData* item, bool withName);

    // Screen and buttons

    static engine::Size getDesignResolutionSize();
    static engine::Size getAdjustedWinSize();
    static engine::Point getAdjustedWinPosition(engine::Node* node);
    static void GUIAdjustment(engine::Node* node, int code);
    /// Whether the touch has scrolled the view that the node lies in: then it was no tap.
    static bool isParentScrollLayerMoved(engine::Node* node);
    /// Centres caption and icon side by side in a button.
    static void setIconButtonContentCenter(engine::MenuItem* item, engine::Node* icon, float width = iconWidth,
                                           float gap = 0);
    /// Stands for the icon's own width.
    static constexpr float iconWidth = -0.1f;
};

/// In points.
engine::Size getScreenSize();
