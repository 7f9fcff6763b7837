/*
 * Central place for decoration rewards, map records, cleaners and the rc tree. The rc tree methods
 * do their work here: they read the current tree from the promotion controller at each call and
 * keep no copy. The other methods carry NOT_BUILT_YET and return null, an empty string, 0 or
 * false, so callers must be ready for a pointer that is null.
 */
#include "Game/CollectableDecoration/CollectableDecorationController.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Common/CControllerManager.h"
#include "Game/GameState/ActionParameters.h"
#include "Game/GameState/QMGameStateController.h"
#include "Game/Promotion/CPromotionController.h"

void CollectableDecorationController::clearDecorationData()
{
    NOT_BUILT_YET;
}

void CollectableDecorationController::addRewardConfig(int, const CollectableDecorationConfig&)
{
    NOT_BUILT_YET;
}

CollectableDecorationConfig* CollectableDecorationController::getDecorationRewards(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

// A pointer to the list, not a copy. Null is possible and differs from an empty list, so test it
// before looping.
std::vector<CollectRewardData>* CollectableDecorationController::getCleanReward(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

std::vector<CollectRewardData>* CollectableDecorationController::getCurrCollectReward(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

void CollectableDecorationController::addMapDecorationDataForParse(const char*, CollectableDecorationData*)
{
    NOT_BUILT_YET;
}

void CollectableDecorationController::addMapDecorationData(int, CollectableDecorationData*)
{
    NOT_BUILT_YET;
}

CollectableDecorationData* CollectableDecorationController::getMapDecorationData(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

void CollectableDecorationController::removeMapDecorationData(int)
{
    NOT_BUILT_YET;
}

void CollectableDecorationController::updateCleanDecoPlayerData(const std::string&, const CleanDecorationPlayerData&)
{
    NOT_BUILT_YET;
}

CleanDecorationPlayerData* CollectableDecorationController::getCleanDecorationPlayerData(const char*)
{
    NOT_BUILT_YET;
    return nullptr;
}

// An empty string stands for no cleaner, never null, so the result can be shown or compared
// directly.
const char* CollectableDecorationController::getTodayCleanerName(int)
{
    NOT_BUILT_YET;
    return "";
}

const char* CollectableDecorationController::getYesterdayCleanerName(int)
{
    NOT_BUILT_YET;
    return "";
}

engine::Array* CollectableDecorationController::getPlayerSnsidCleanedDecoYesterday(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

int CollectableDecorationController::getCleanTimesByFriendLevel(int) const
{
    NOT_BUILT_YET;
    return 0;
}

void CollectableDecorationController::addRewardOrder(bool, int, const char*, int)
{
    NOT_BUILT_YET;
}

int CollectableDecorationController::getRewardOrder(const CollectRewardData&) const
{
    NOT_BUILT_YET;
    return 0;
}

bool CollectableDecorationController::checkIsCollectableDecorationByItemId(int)
{
    NOT_BUILT_YET;
    return false;
}

// Takes an object id where the method above takes an item id. Both are plain ints, so the compiler
// won't notice a mix-up.
bool CollectableDecorationController::checkIsCollectableDecorationByObjectId(int)
{
    NOT_BUILT_YET;
    return false;
}

// True only for the product of the tree that the promotion controller holds now. With a tree whose
// product id is 7, item 7 gives true and item 8 false; without a tree each id gives false.
bool CollectableDecorationController::checkIsValidRcTree(int itemId)
{
    // Null when there is no tree. The promotion controller itself is used unchecked, so it must
    // exist before this is called.
    const RcTreeData* const tree = controllers()->getPromotionController()->getRcTreeData();
    return tree && tree->getProductId() == itemId;
}

int CollectableDecorationController::getCleanCountBySNSID(const char*)
{
    NOT_BUILT_YET;
    return 0;
}

bool CollectableDecorationController::canCleanCollectableDecoInNeighbor()
{
    NOT_BUILT_YET;
    return false;
}

bool CollectableDecorationController::checkHaveCleanedInNeighbor()
{
    NOT_BUILT_YET;
    return false;
}

int CollectableDecorationController::getObjectIdOfStoredCollectableDecoration()
{
    NOT_BUILT_YET;
    return 0;
}

void CollectableDecorationController::cleanNeighborCollectDecoration(int, const char*)
{
    NOT_BUILT_YET;
}

// A literal 0 as first argument picks the overload with the id, nullptr picks this one.
void CollectableDecorationController::cleanNeighborCollectDecoration(AreaData*, const char*)
{
    NOT_BUILT_YET;
}

void CollectableDecorationController::collectSelfCollectDecoration(int, int)
{
    NOT_BUILT_YET;
}

void CollectableDecorationController::collectSelfCollectDecoration(AreaData*)
{
    NOT_BUILT_YET;
}

// Saves the collecting of the current tree as a generic action. The product id travels as decimal
// text under "id", so 7 becomes "7". Without a tree nothing is saved, and the caller isn't told.
void CollectableDecorationController::collectRcTreeAction()
{
    // Fetched anew instead of taken from the caller, so the saved id belongs to the tree held at
    // this moment.
    const RcTreeData* const tree = controllers()->getPromotionController()->getRcTreeData();
    if (tree)
        QMGameStateController::instance()->saveAction(nullptr, "genericAction", "rcTreeCollect",
                                                      actionParameters({{"id", std::to_string(tree->getProductId())}}),
                                                      0, 1, true);
}

void CollectableDecorationController::setHaveCleanNeighbor(int)
{
    NOT_BUILT_YET;
}

void CollectableDecorationController::removeAllDecorationLogoSpriteOnMap()
{
    NOT_BUILT_YET;
}

void CollectableDecorationController::refreshAllCombineBaseState()
{
    NOT_BUILT_YET;
}

void CollectableDecorationController::showAnswerLayer()
{
    NOT_BUILT_YET;
}

int CollectableDecorationController::getObjectIdByScene(int) const
{
    NOT_BUILT_YET;
    return 0;
}
