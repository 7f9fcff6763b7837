#pragma once

#include "Framework/Engine/CEventCenter.h"

#include <cstdint>
#include <set>
#include <string>
#include <vector>

namespace engine
{
class Layer;
class Node;
}

namespace Zentik
{
class IGameLoadStep;
}

class AreaBase;
class CInfoBar;
class PlayerData;
enum SceneType : int;
struct QMEvent;
struct TaskProgressData;

/// The signals through which the game's parts hear of each other:
///     getApp()->getEventCenter()->sigLevelChanged.connect(this, &ShopLayer::onLevelChanged);
/// All on the main thread, except for the four of the socket.
class CQMEventCenter : public Zentik::CEventCenter
{
public:
    template <class... A> using Signal = engine::Signal<A...>;
    using Text = const std::string&;

    // Loading

    Signal<int, int> sigLoaderProgress;  ///< current step, steps
    Signal<> sigGameStateParseFinished;  ///< a visited farm has loaded, or the player is home again
    Signal<> sigStartLoadGameMap;        ///< asks the loading scene to build the map
    Signal<> sigGameMapLoaded;           ///< it has
    Signal<float> sigLoadingMapProgress; ///< 0 to 1
    Signal<bool> sigVerificationPassed;  ///< the player's identity was checked
    Signal<bool> sigUserAuth;            ///< a log-in to an account has ended: success
    Signal<> sigAppPause;                ///< the game went to the background
    Signal<> sigAppResume;               ///< and came back; told twice, except on the log-in layer
    Signal<> sigResponsePrivacy;         ///< the player has answered the privacy agreement

    // Purchases

    Signal<int, Text> sigPurchasedDiySuccessfully;         ///< item, what the payment carried along
    Signal<Text, int, Text, int> sigPurchasedSuccessfully; ///< product, amount, kind of the item, item

    Signal<int, int, int64_t, int64_t> sigResourceDownloadProgress; ///< files done, files, bytes done, bytes
    Signal<> sigOpeningEnter;                                       ///< the opening animation begins
    Signal<> sigOpeningExit;
    Signal<> sigChangeLightLoadToNormalLoad;
    Signal<> sigInitDataParsed;

    // Messages and gifts

    Signal<AreaBase*, bool> sigPlaceStorage; ///< an object goes into storage or comes out of it
    Signal<> sigMessageCountUpdated;
    Signal<> sigMoreGiftRequestsDone;
    Signal<> sigGiftRequestsDone;
    Signal<> sigAllMessageDataDone;
    Signal<> sigAnnouncementHistoryDone;
    Signal<> sigAdVideoReady;
    Signal<> sigGiftHistoryIds;
    Signal<> sigGiftHistoryParsed;

    // The player's counted properties. The number is the new amount, unless told otherwise.

    Signal<> sigInvalidOperation; ///< a tap that can't be followed now
    Signal<> sigCharmChanged;
    Signal<> sigResortPointChanged;
    Signal<int, int> sigDevPointChanged; ///< old, new
    Signal<> sigLandscapeChanged;
    Signal<> sigGameCenterLoginFinished;
    Signal<> sigPostCompleted; ///< no farm action waits any more
    Signal<bool> sigSaveStateProcessed;
    Signal<int> sigGoldChanged; ///< new total, as for the others below
    Signal<int> sigRCChanged;
    Signal<int> sigRCAdded; ///< how many
    Signal<int> sigTCChanged;
    Signal<int> sigExperienceAdded; ///< new total
    Signal<int> sigLevelChanged;
    Signal<int> sigRelationExpChanged;
    Signal<int, bool> sigOPChanged; ///< a change or the new total: read it anew
    Signal<int> sigGasChanged;
    Signal<int> sigKitchenPowerChanged;
    Signal<int> sigKitchenPowerDeducted; ///< how much
    Signal<int> sigNormalFertilizerChanged;
    Signal<int> sigSuperFertilizerChanged;
    Signal<int> sigNormalKettleChanged;
    Signal<int> sigSuperKettleChanged;
    Signal<int> sigNormalSawChanged;
    Signal<int> sigSuperSawChanged;
    Signal<int> sigFishingChanceChanged;
    Signal<int> sigFluidChanged;
    Signal<int> sigEssenceChanged;
    Signal<int, int> sigBuddyFluidInfoChanged; ///< times helped, times allowed
    Signal<int, int> sigBuddyHelped;           ///< the same, for an animal machine
    Signal<int> sigCleanTimeChanged;
    Signal<int> sigEatCountChanged;
    Signal<int, int> sigFriendTreeCountChanged;     ///< used, limit
    Signal<int, int> sigBuddyFertilizeCountChanged; ///< used, limit
    Signal<int, int> sigBuddyCleanDecoCountChanged; ///< used, limit
    Signal<int, int> sigTokenChanged;               ///< token, count

    // The farm map

    Signal<> sigActivityUpdate;
    Signal<AreaBase*> sigMapObjSelected;
    Signal<int> sigItemChanged1;
    Signal<int> sigItemChanged2;
    Signal<int> sigMapStateChanged; ///< asks for a state of the map; 0 is the normal one
    Signal<AreaBase*> sigObjectSold;
    Signal<AreaBase*> sigObjectHarvested;
    Signal<Text, int> sigItemBought; ///< name, count
    Signal<AreaBase*> sigObjectChanged;
    Signal<AreaBase*> sigCentring; ///< the camera moves to the object

    // Friends and social networks. The flag tells the success.

    Signal<PlayerData*> sigPlayerSearchResult;
    Signal<bool> sigShared;
    Signal<bool> sigSharedImage;
    Signal<bool> sigImageSaved;
    Signal<> sigGotGameFriends;
    Signal<> sigGotNoGameFriends;
    Signal<> sigRandomPlayersFetched;
    Signal<> sigNeighborListFetched;
    Signal<> sigNeighborsBatchAdded;
    Signal<> sigShowLoginReminder;
    Signal<bool> sigAddNeighborRespond;
    Signal<bool> sigAddCloseFriendRespond;
    Signal<int> sigAcceptCloseFriend;
    Signal<const std::vector<std::string>&> sigSentRequest; ///< to whom
    Signal<> sigIncompleteBuyDone;
    Signal<int, int> sigLoginReward; ///< coins, premium currency

    // Progress

    Signal<const std::vector<int>&, const std::vector<int>&> sigTaskChanged; ///< stories finished, stories added
    Signal<const std::set<TaskProgressData>&> sigSubTaskCompleted;
    Signal<const QMEvent&> sigGameEvent;               ///< what tasks, achievements and activities count
    Signal<Text, int, int, int, int> sigUseGiftToGear; ///< item, count, x, y, the object's item; 0 for a feature
    Signal<Text> sigWeatherStarted;
    Signal<Text> sigWeatherStopped;
    Signal<Text> sigTaskSkipped;
    Signal<int, int, int, int> sigSubTaskProgressed; ///< on the third farm
    Signal<> sigKitchenPowerUpdated;
    Signal<int, SceneType> sigStoreProductChanged; ///< item
    Signal<int> sigBuyMysticalGift;                ///< item

    // Panels and counters

    Signal<engine::Layer*, bool> sigLayerShown; ///< a panel that fills the screen opened or closed
    Signal<AreaBase*> sigObjectRemoved;
    Signal<int, int> sigMysteryTokenChanged; ///< token, change
    Signal<bool> sigInviterSearchResult;     ///< found
    Signal<Text> sigGiftPackageRequested;
    Signal<CInfoBar*, int> sigInfoBarRefreshed; ///< a counter has reached its new value; its property
    Signal<bool, int> sigInfoAnimationOver;     ///< true holds the counter of a property back, false lets it go
    Signal<bool, bool> sigBringInfoBarsToFront; ///< a panel was shown; the counters stand before it
    Signal<bool> sigCheckedIsInGroup;
    Signal<int, bool> sigFavoriteCookbookChanged; ///< recipe, favourite
    Signal<bool, bool> sigAcceptGiftFinished;     ///< all at once, success
    Signal<> sigTapTipsDisappeared;
    Signal<engine::Node*> sigLightLayerClosed;
    Signal<int> sigExpandTile; ///< a piece of land was unlocked
    Signal<> sigShopEntered;
    Signal<int, int> sigVipLevelUp;                   ///< new, old
    Signal<Text, bool> sigMysteryFreshStatus;         ///< store, has news
    Signal<int> sigHelpNeighborRareSeedsSucceed;      ///< object
    Signal<int, Text> sigHelpNeighborRareSeedsFailed; ///< object, message
    Signal<> sigMapTouched;
    Signal<bool> sigHudBool;
    Signal<int, Text> sigMapObjEdited; ///< item, action; 0 and none when the map comes on stage
    Signal<> sigMapEditBegan;
    Signal<> sigMapEditEnded;
    Signal<> sigTCUnlocked;
    Signal<int> sigFishCoinChanged;
    Signal<int> sigTicketChanged;
    Signal<int> sigNetFishCountChanged;
    Signal<Zentik::IGameLoadStep*, int, int> sigStartLoadStep; ///< step, its type, steps
    Signal<Text> sigSurveyFinished;                            ///< message
    Signal<unsigned> sigReportDownloadSize;                    ///< bytes

    // The game's socket. These come on its own threads: connect before it opens, and only note what they say.

    Signal<> sigSocketConnected;
    Signal<> sigSocketConnectError;
    Signal<> sigSocketClosed;
    Signal<Text> sigSocketMessage;

    Signal<Text, int> sigBuildingSkinChanged; ///< building, skin
    Signal<int, int> sigUnzippingProgress;    ///< done, total
    Signal<Text, Text> sigProfanity;          ///< text, filtered text
};
