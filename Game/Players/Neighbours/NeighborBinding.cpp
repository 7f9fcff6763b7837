/*
 * Makes the neighbour classes, some constants and one free function available to scripts under the
 * name "Game". There is no function to call: the objects below are built during static
 * initialisation, and their chained calls list what a script may use. Within this file they are
 * built from top to bottom, but their order against static objects of other source files is not
 * fixed, so no chain may count on another file having run first. The compiler checks the member
 * pointers but not the strings beside them, so a mistyped script name still builds and shows up
 * only when a script uses it.
 */
#include "Engine/Base/Array.h"
#include "Engine/Input/Touch.h"
#include "Engine/Script/ScriptClass.h"
#include "Game/Common/PlayerData.h"
#include "Game/Players/Neighbours/CNeighborController.h"
#include "Game/Players/Neighbours/CNeighborList.h"
#include "Game/Players/Neighbours/CNeighborListWithSorting.h"
#include "Game/Players/Neighbours/Guide/NeighborGuide.h"
#include "Game/Players/Neighbours/ListPanel/NeighborLayer.h"
#include "Game/Players/Neighbours/NeighborData.h"
#include "Game/Players/Visit/NeighbourRewardBanner.h"

using engine::overload;
using engine::ScriptClass;

namespace
{
/// Scripts know no events.
template <auto Handler> auto onTouch(NeighborLayer& layer, engine::Touch* touch, engine::Object*)
{
    // The handler is a template argument, so every touch method gets a plain function of its own
    // that needs no stored state. The handler receives null as its event, whatever the script
    // passed as the last argument, and so must not read from the event when it is reached this
    // way. The auto return type hands back what the handler returns and also works for one that
    // returns nothing.
    return (layer.*Handler)(touch, nullptr);
}

// The names equal the C++ enumerators and the values are taken from them, so renumbering an enum
// reaches scripts that use the names but breaks those with written-out numbers. BY_SWEEPINGORDER
// is not in this list, although NeighborLayer::setSweepMode sets it on the shared list. A script
// that calls getSortingRule while the sweep mode is on can therefore get a value that matches none
// of the BY_ constants given here, and should not treat these five as the full range.
const auto constants = engine::ScriptGlobals("Game")
                           .constant("kAllNeighborEditting", kAllNeighborEditting)
                           .constant("kRemoveNeighbor", kRemoveNeighbor)
                           .constant("kNeighborDataRefresh", kNeighborDataRefresh)
                           .constant("BY_RECENTHELPEDME", BY_RECENTHELPEDME)
                           .constant("BY_BECAMENEIGHBORDATE", BY_BECAMENEIGHBORDATE)
                           .constant("BY_LEVEL", BY_LEVEL)
                           .constant("BY_LASTLOGIN", BY_LASTLOGIN)
                           .constant("BY_FERTILIZERCOUNT", BY_FERTILIZERCOUNT)
                           .function("showNeighborGuideLayer", &showNeighborGuideLayer);

// PlayerData is passed as the second type, and what belongs to it, such as getUid, is not repeated
// here. Script names follow the C++ spelling exactly, including the difference in case between
// getCanhelp and setCanHelp, so a script has to write them the same way. Not every value comes as
// a pair: getTimeRemainingStr can only be read, and setPlayerData has no getter beside it. If a
// C++ member is renamed, keeping the old string here keeps existing scripts working.
const auto current = ScriptClass<NeighborData, PlayerData>("Game", "NeighborData")
                         .method("getNeighborIndex", &NeighborData::getNeighborIndex)
                         .method("setNeighborIndex", &NeighborData::setNeighborIndex)
                         .method("getAwardXp", &NeighborData::getAwardXp)
                         .method("setAwardXp", &NeighborData::setAwardXp)
                         .method("getAwardCoins", &NeighborData::getAwardCoins)
                         .method("setAwardCoins", &NeighborData::setAwardCoins)
                         .method("getCanhelp", &NeighborData::getCanhelp)
                         .method("setCanHelp", &NeighborData::setCanHelp)
                         .method("getIsLiked", &NeighborData::getIsLiked)
                         .method("setIsLiked", &NeighborData::setIsLiked)
                         .method("getHelpedTime", &NeighborData::getHelpedTime)
                         .method("setHelpedTime", &NeighborData::setHelpedTime)
                         .method("getTimeRemainingStr", &NeighborData::getTimeRemainingStr)
                         .method("getPullBackTimes", &NeighborData::getPullBackTimes)
                         .method("setPullBackTimes", &NeighborData::setPullBackTimes)
                         .method("getHelpPercentage", &NeighborData::getHelpPercentage)
                         .method("setHelpPercentage", &NeighborData::setHelpPercentage)
                         .method("setPlayerData", &NeighborData::setPlayerData);

// Gives scripts the lookups of a single sorted list, by plain index, by sorted index and by uid.
// An index from one order must not be used with the getter of the other, as the same number can
// stand for another neighbour. There is no constructor in this chain; a script can get such an
// object from CNeighborList, through getShowingNeighborList or getListWithSorting.
// NeighborLayer::chooseForSweeping takes its list from the first of these and tests it for null,
// and a script should do the same.
const auto sorted = ScriptClass<CNeighborListWithSorting>("Game", "CNeighborListWithSorting")
                        .method("getNeighborList", &CNeighborListWithSorting::getNeighborList)
                        .method("getNeighborsCount", &CNeighborListWithSorting::getNeighborsCount)
                        .method("getNeighborsCountWithoutNPC", &CNeighborListWithSorting::getNeighborsCountWithoutNPC)
                        .method("getNeighborByIndex", &CNeighborListWithSorting::getNeighborByIndex)
                        .method("getNeighborByUid", &CNeighborListWithSorting::getNeighborByUid)
                        .method("getNeighborBySortedIndex", &CNeighborListWithSorting::getNeighborBySortedIndex)
                        .method("getSearchedNeighbor", &CNeighborListWithSorting::getSearchedNeighbor)
                        .method("getSearchedNeighborsCount", &CNeighborListWithSorting::getSearchedNeighborsCount)
                        .function("getIsReverseSort", &CNeighborListWithSorting::getIsReverseSort)
                        .function("setIsReverseSort", &CNeighborListWithSorting::setIsReverseSort);

// Scripts start from sharedNeighborList, which needs no object and is therefore bound with
// function, and call the methods on what it returns. It is the same list the panel uses, so
// setSortingRule called from a script also changes what the panel works with. The names neighbor
// and removeNeighbor have two C++ forms each, and a bare member address would be ambiguous, so
// overload picks one by its parameter types: overload<>() the form without arguments,
// overload<PlayerData*> the one that takes a player. Both forms share one script name. Any other
// member here that gains a second form will need the same treatment.
const auto list = ScriptClass<CNeighborList>("Game", "CNeighborList")
                      .function("sharedNeighborList", &CNeighborList::sharedNeighborList)
                      .method("getNeighborList", &CNeighborList::getNeighborList)
                      .method("getRecentNeighborList", &CNeighborList::getRecentNeighborList)
                      .method("getNeighborsCount", &CNeighborList::getNeighborsCount)
                      .method("getNeighborsCountWithoutNPC", &CNeighborList::getNeighborsCountWithoutNPC)
                      .method("getTemporaryNeighborNum", &CNeighborList::getTemporaryNeighborNum)
                      .method("getNeighborByIndex", &CNeighborList::getNeighborByIndex)
                      .method("getRecentNeighborByIndex", &CNeighborList::getRecentNeighborByIndex)
                      .method("getNeighborByUid", &CNeighborList::getNeighborByUid)
                      .method("getNeighborByIntId", &CNeighborList::getNeighborByIntId)
                      .method("getPlayer", &CNeighborList::getPlayer)
                      .method("getBuddyByUid", &CNeighborList::getBuddyByUid)
                      .method("neighbor", overload<>(&CNeighborList::neighbor))
                      .method("neighbor", overload<PlayerData*>(&CNeighborList::neighbor))
                      .method("getCurrentNeighbor", &CNeighborList::getCurrentNeighbor)
                      .method("isCurrentNeighbor", &CNeighborList::isCurrentNeighbor)
                      .method("getNextNeighbor", &CNeighborList::getNextNeighbor)
                      .method("getCurrentNeighborSortedIdx", &CNeighborList::getCurrentNeighborSortedIdx)
                      .method("getShowingNeighborList", &CNeighborList::getShowingNeighborList)
                      .method("getListWithSorting", &CNeighborList::getListWithSorting)
                      .method("getIsShowingMiyou", &CNeighborList::getIsShowingMiyou)
                      .method("setIsShowingMiyou", &CNeighborList::setIsShowingMiyou)
                      .method("switchToMiyou", &CNeighborList::switchToMiyou)
                      .method("getNeighborBySortedIndex", &CNeighborList::getNeighborBySortedIndex)
                      .method("getNeighborBySortedIndexForLayer", &CNeighborList::getNeighborBySortedIndexForLayer)
                      .method("getSortingRule", &CNeighborList::getSortingRule)
                      .method("setSortingRule", &CNeighborList::setSortingRule)
                      .method("initSortingRule", &CNeighborList::initSortingRule)
                      .function("getIsReverseSort", &CNeighborList::getIsReverseSort)
                      .function("setIsReverseSort", &CNeighborList::setIsReverseSort)
                      .method("searchNeighbors", &CNeighborList::searchNeighbors)
                      .method("getSearchedNeighbor", &CNeighborList::getSearchedNeighbor)
                      .method("getSearchedNeighborsCount", &CNeighborList::getSearchedNeighborsCount)
                      .method("getNeighborSortedIdxOfAll", &CNeighborList::getNeighborSortedIdxOfAll)
                      .method("getNeighborBySortedIndexOfAll", &CNeighborList::getNeighborBySortedIndexOfAll)
                      .method("addNeighbor", &CNeighborList::addNeighbor)
                      .method("removeNeighbor", overload<PlayerData*>(&CNeighborList::removeNeighbor))
                      .method("removeNeighbor", overload<unsigned>(&CNeighborList::removeNeighbor))
                      .method("partitionNeighborList", &CNeighborList::partitionNeighborList)
                      .method("closeFriendRequesHasSend", &CNeighborList::closeFriendRequesHasSend)
                      .method("getCloseFriendCandidates", &CNeighborList::getCloseFriendCandidates)
                      .method("isCloseFriendReachLimit", &CNeighborList::isCloseFriendReachLimit);

// Neither a constructor nor a shared accessor is bound, so a script has to be handed the
// controller from elsewhere. Of the sweeping state, scripts can read the number and the list of
// marked neighbours, but setSweeping, clearSweeping and setSweepingMode are left out of the chain.
// Changing marks thus stays with NeighborLayer, which follows a change with refreshSweep to keep
// its button and cells in step. Whoever binds one of these setters must see to that refresh as
// well.
const auto controller =
    ScriptClass<CNeighborController, engine::Object>("Game", "CNeighborController")
        .method("getCloseFriendLevel", &CNeighborController::getCloseFriendLevel)
        .method("getNeighborLoadingScence", &CNeighborController::getNeighborLoadingScence)
        .method("setIslandFarmFirst", &CNeighborController::setIslandFarmFirst)
        .method("onAddFriendTreeHelpCount", &CNeighborController::onAddFriendTreeHelpCount)
        .method("getSweepingNum", &CNeighborController::getSweepingNum)
        .method("getSweepingList", &CNeighborController::getSweepingList)
        .method("signalTicketChanged", &CNeighborController::signalTicketChanged)
        .method("cacheNeighborState", &CNeighborController::cacheNeighborState)
        .method("revertNeighborState", &CNeighborController::revertNeighborState)
        .method("getCloseFriendLimit", &CNeighborController::getCloseFriendLimit)
        .method("setNeighborListRefreshTime", &CNeighborController::setNeighborListRefreshTime)
        .method("refreshNeighborData", &CNeighborController::refreshNeighborData)
        .method("addNeighborHandler", &CNeighborController::addNeighborHandler)
        .method("removeNeighborHandler", &CNeighborController::removeNeighborHandler)
        .method("addBuddyExp", &CNeighborController::addBuddyExp)
        .method("getShowHouseExterior", &CNeighborController::getShowHouseExterior)
        .method("isNeighborListCacheExpired", &CNeighborController::isNeighborListCacheExpired)
        .method("addNeighborWithCallBack", &CNeighborController::addNeighborWithCallBack)
        .method("setPrevSceneBeforeVisitNeighbor", &CNeighborController::setPrevSceneBeforeVisitNeighbor)
        .method("getPrevSceneBeforeVisitNeighbor", &CNeighborController::getPrevSceneBeforeVisitNeighbor)
        .method("setCloseReturnHandler", &CNeighborController::setCloseReturnHandler)
        .method("getCloseReturnHandler", &CNeighborController::getCloseReturnHandler)
        .method("addNeighbor", &CNeighborController::addNeighbor);

// The empty constructor<>() lets a script create the panel without arguments, and init is bound as
// a separate method. The four ccTouch methods go through onTouch, since their C++ handlers take an
// event as second parameter that scripts do not supply; the other methods are bound directly.
// reloadNeighborList takes two flags, as its calls in the sweep code show. The methods of the
// sweep mode, such as toggleSweepMode and chooseForSweeping, are not bound. Strings like
// getFamiliarityRequeset, registerScrpitHandlerForSendGift and excuteScriptHandler are the names
// scripts call, so changing their spelling here breaks those scripts.
const auto panel = ScriptClass<NeighborLayer, CBaseLayer>("Game", "NeighborLayer")
                       .constructor<>()
                       .function("createForSpecialGift", &NeighborLayer::createForSpecialGift)
                       .function("scene", &NeighborLayer::scene)
                       .method("init", &NeighborLayer::init)
                       .method("onEnter", &NeighborLayer::onEnter)
                       .method("onExit", &NeighborLayer::onExit)
                       .method("fillUp", &NeighborLayer::fillUp)
                       .method("tableViewTouchBegan", &NeighborLayer::tableViewTouchBegan)
                       .method("tableViewTouchEnd", &NeighborLayer::tableViewTouchEnd)
                       .method("tableCellShown", &NeighborLayer::tableCellShown)
                       .method("tableCellTouched", &NeighborLayer::tableCellTouched)
                       .method("initForSpecialGift", &NeighborLayer::initForSpecialGift)
                       .method("hideToolsUnuseful", &NeighborLayer::hideToolsUnuseful)
                       .method("registerGiftClickCmd", &NeighborLayer::registerGiftClickCmd)
                       .method("getGiftPanel", &NeighborLayer::getGiftPanel)
                       .method("showLoadingAnimation", &NeighborLayer::showLoadingAnimation)
                       .method("gameStateParseFinished", &NeighborLayer::gameStateParseFinished)
                       .method("reloadNeighborList", &NeighborLayer::reloadNeighborList)
                       .method("removeMaskLayer", &NeighborLayer::removeMaskLayer)
                       .method("getCurrentNeighborCellIdx", &NeighborLayer::getCurrentNeighborCellIdx)
                       .method("cellSizeForTable", &NeighborLayer::cellSizeForTable)
                       .method("ccTouchBegan", onTouch<&NeighborLayer::ccTouchBegan>, nullptr)
                       .method("ccTouchMoved", onTouch<&NeighborLayer::ccTouchMoved>, nullptr)
                       .method("ccTouchEnded", onTouch<&NeighborLayer::ccTouchEnded>, nullptr)
                       .method("ccTouchCancelled", onTouch<&NeighborLayer::ccTouchCancelled>, nullptr)
                       .method("completedAnimationSequenceNamed", &NeighborLayer::completedAnimationSequenceNamed)
                       .method("respondToBackBtn", &NeighborLayer::respondToBackBtn)
                       .method("getAddNeighborCellPos", &NeighborLayer::getAddNeighborCellPos)
                       .method("isSelectFriendLayer", &NeighborLayer::isSelectFriendLayer)
                       .method("setIsSelectFriendLayer", &NeighborLayer::setIsSelectFriendLayer)
                       .method("getFamiliarityRequeset", &NeighborLayer::getFamiliarityRequeset)
                       .method("setFamiliarityRequeset", &NeighborLayer::setFamiliarityRequeset)
                       .method("registerScrpitHandlerForSendGift", &NeighborLayer::registerScrpitHandlerForSendGift)
                       .method("excuteScriptHandler", &NeighborLayer::excuteScriptHandler)
                       .method("close", &NeighborLayer::close);

// Binds three actions of the banner and no constructor, so scripts act on a banner they are given.
// Its removeNeighbor belongs to this class and has nothing to do with the two forms on
// CNeighborList; it is bound by its bare address, which compiles only as long as the class has a
// single method of that name.
const auto banner = ScriptClass<NeighbourRewardBanner, engine::Layer>("Game", "NeighbourRewardBanner")
                        .method("addThisNeighborAsBuddy", &NeighbourRewardBanner::addThisNeighborAsBuddy)
                        .method("addThisTempAdNeighbor", &NeighbourRewardBanner::addThisTempAdNeighbor)
                        .method("removeNeighbor", &NeighbourRewardBanner::removeNeighbor);
}
