/*
 * Makes the gift service and its count maps callable from scripts. Both tables are constants at
 * namespace scope, so their initialisers do the registering during static initialisation, in the
 * order in which they stand here, and no function has to be called for it. The map type has its
 * own entry because getGiftMap gives such a map to a script and requestTradeGift takes one back.
 * The quoted names are what scripts use, while the member pointers are checked by the compiler:
 * renaming a C++ method leaves scripts working, but changing a quoted name breaks their calls
 * without any compile error.
 */
#include "Engine/Base/Array.h"
#include "Engine/Script/ScriptClass.h"
#include "Game/Common/StoreData.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Players/SendGifts/GiftData.h"
#include "Game/UI/Alert/QMAlertWindow.h"

using engine::overload;
using engine::ScriptClass;

namespace
{
using GiftMap = std::map<std::string, int>;
using Gift = const std::string&;
}

/// Counts by item id. Scripts hand them on as they are.
static const auto counts = ScriptClass<GiftMap>("Game", "GiftMap").destructor();

// A number doesn't mean the same in each method. addGift, deductGift and getGiftItemCountById take
// it as an item id, but reduceGift, getGift, getGiftItemCount, tradeGift and useToGrand as a
// position in the current list: deductGift(3, 1) takes one of item 3, reduceGift(3, 1) one of
// whatever stands at position 3. The values after a member pointer stand in for the last
// parameters when a script leaves them out. A member pointer doesn't carry the default arguments
// of its declaration, so they are repeated here and have to be kept equal to the header by hand.
static const auto service =
    ScriptClass<CGiftService, engine::Object>("Game", "CGiftService")
        .part<CResourceZipDownloaderDelegate>("CResourceZipDownloaderDelegate")
        .part<QMAlertWindowDelegate>("QMAlertWindowDelegate")
        .function("instance", &CGiftService::instance)
        .function("destroy", &CGiftService::destroy)
        .destructor()
        .method("init", &CGiftService::init)
        .method("setLoggingItem", &CGiftService::setLoggingItem)
        .method("addGift", overload<int, int, bool, Gift>(&CGiftService::addGift), false, "")
        .method("addGift", overload<Gift, int, bool, Gift>(&CGiftService::addGift), false, "")
        .method("deductGift", overload<int, int, Gift>(&CGiftService::deductGift), "")
        .method("deductGift", overload<Gift, int, Gift>(&CGiftService::deductGift), "")
        .method("reduceGift", overload<int, int, Gift>(&CGiftService::reduceGift), "")
        .method("getGift", overload<int>(&CGiftService::getGift))
        .method("getGiftCount", overload<>(&CGiftService::getGiftCount))
        .method("getGiftItemCount", &CGiftService::getGiftItemCount)
        .method("getGiftItemCountById", overload<int, bool>(&CGiftService::getGiftItemCountById))
        .method("getGiftItemCountById", overload<Gift, bool>(&CGiftService::getGiftItemCountById))
        .method("getIndexById", &CGiftService::getIndexById)
        .method("getFirstGiftItemIdByTypeAndKind", &CGiftService::getFirstGiftItemIdByTypeAndKind)
        .method("getGiftItemCountByKind", &CGiftService::getGiftItemCountByKind)
        .method("moveToFirstById", &CGiftService::moveToFirstById)
        .method("hasAnyTradeItem", &CGiftService::hasAnyTradeItem)
        .method("getGiftMap", &CGiftService::getGiftMap)
        .method("getFreeGiftData", &CGiftService::getFreeGiftData)
        .method("getFreeGiftList", &CGiftService::getFreeGiftList)
        .method("getFreeGiftListValid", &CGiftService::getFreeGiftListValid)
        .method("setCloseReturnHandler", &CGiftService::setCloseReturnHandler)
        .method("isUsingGiftToGrand", &CGiftService::isUsingGiftToGrand)
        .method("cancelUsingGiftToGrand", &CGiftService::cancelUsingGiftToGrand)
        .method("clearUsingGiftToGrandStatus", &CGiftService::clearUsingGiftToGrandStatus)
        .method("getDownloadManager", &CGiftService::getDownloadManager)
        .method("useGift", overload<StoreData*, int, engine::Node*>(&CGiftService::useGift))
        .method("useGift", overload<Gift, int, engine::Node*>(&CGiftService::useGift))
        .method("tradeGift", overload<int, int, bool>(&CGiftService::tradeGift))
        .method("tradeAll", &CGiftService::tradeAll)
        .method("useGiftByTask", &CGiftService::useGiftByTask)
        .method("requestUseGiftToBarn", overload<Gift, int, int>(&CGiftService::requestUseGiftToBarn), -1)
        .method("requestTradeGift", &CGiftService::requestTradeGift)
        .method("useToGrand", overload<int>(&CGiftService::useToGrand))
        .method("useLuckyBox", &CGiftService::useLuckyBox)
        .method("onGiftUsedToMap", &CGiftService::onGiftUsedToMap)
        .method("requestUseGiftToGrand", &CGiftService::requestUseGiftToGrand)
        .method("requestUseGiftSprinkler", &CGiftService::requestUseGiftSprinkler)
        .method("requestAddOnGift", &CGiftService::requestAddOnGift)
        .method("requestUseGiftToMachine", &CGiftService::requestUseGiftToMachine)
        .method("zipDownloadSuccess", &CGiftService::zipDownloadSuccess)
        .method("zipDownloadFailure", &CGiftService::zipDownloadFailure)
        .method("clickedButtonAtIndex", &CGiftService::clickedButtonAtIndex)
        .method("mergeMysticalGifts", &CGiftService::mergeMysticalGifts)
        .method("onMysticalGiftOpened", &CGiftService::onMysticalGiftOpened)
        .method("isMysticalGift", &CGiftService::isMysticalGift)
        .method("getCountMysticalWillOpen", &CGiftService::getCountMysticalWillOpen)
        .method("getMysticalGiftList", &CGiftService::getMysticalGiftList);
