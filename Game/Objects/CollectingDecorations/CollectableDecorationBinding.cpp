/*
 * Makes the collectable decorations, their records, configs and controller available to scripts
 * under "Game". Each registration is a constant at namespace level, so it happens while the
 * program's static objects are built and nobody has to call it. Scripts know the methods by the
 * strings given here: a C++ method can be renamed freely, but a changed string breaks the scripts
 * that use it. Two lambdas stand in where a native signature deals in vectors or in ownership.
 */
#include "Engine/Base/Array.h"
#include "Engine/Script/ScriptClass.h"
#include "Game/Common/PlayerData.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/CollectingDecorations/CollectableDecoration.h"
#include "Game/Objects/CollectingDecorations/CollectableDecorationController.h"
#include "Game/UI/Animation/CollectRewardData.h"

using engine::overload;
using engine::ScriptClass;

namespace
{
using Cleaner = CleanDecorationPlayerData;
using Config = CollectableDecorationConfig;
using Controller = CollectableDecorationController;
using Data = CollectableDecorationData;
using Decoration = CollectableDecoration;

// Has getters only, so scripts can't change through it how often the special rewards are paid. The
// three reward getters describe just the first usual reward for collecting, with 0 or null when
// there is none; help and special rewards aren't reachable here.
const auto config = ScriptClass<Config>("Game", "CollectableDecorationConfig")
                        .method("getId", &Config::getId)
                        .method("getSpRewardTimes", &Config::getSpRewardTimes)
                        .method("getCollectRewardId", &Config::getCollectRewardId)
                        .method("getCollectRewardType", &Config::getCollectRewardType)
                        .method("getCollectRewardNum", &Config::getCollectRewardNum);

// getDecorationState has no setter beside it, unlike the flags and the counter. The lists of
// cleaners aren't offered either; scripts get names and uids from the controller.
const auto data = ScriptClass<Data>("Game", "CollectableDecorationData")
                      .method("getCanCollected", &Data::getCanCollected)
                      .method("setCanCollected", &Data::setCanCollected)
                      .method("getCleanable", &Data::getCleanable)
                      .method("setCleanable", &Data::setCleanable)
                      .method("getSpCollectTimes", &Data::getSpCollectTimes)
                      .method("setSpCollectTimes", &Data::setSpCollectTimes)
                      .method("getMd5Key", &Data::getMd5Key)
                      .method("setMd5Key", &Data::setMd5Key)
                      .method("getCleanPlayerSnsid", &Data::getCleanPlayerSnsid)
                      .method("getDecorationState", &Data::getDecorationState);

// Only the constructor without arguments is offered. Such a record starts with empty texts and
// zeros, for which isLessData is true; a level of 12 alone makes it false, while a name or a
// picture doesn't.
const auto cleaner = ScriptClass<Cleaner>("Game", "CleanDecorationPlayerData")
                         .constructor<>()
                         .method("isLessData", &Cleaner::isLessData)
                         .field("uid", &Cleaner::uid)
                         .field("name", &Cleaner::name)
                         .field("picture", &Cleaner::picture)
                         .field("level", &Cleaner::level)
                         .field("avatar", &Cleaner::avatar)
                         .field("avatarFrame", &Cleaner::avatarFrame);

// Ornament is given as the base class. After changing a data record, a script has to pass it to
// initDecorationState for the decoration to take over the new state. setDecorationState merely
// redraws, so getDecoState still returns the old one afterwards.
const auto decoration = ScriptClass<Decoration, Ornament>("Game", "CollectableDecoration")
                            .method("getDecoState", &Decoration::getDecoState)
                            .method("getCleanPlayer", &Decoration::getCleanPlayer)
                            .method("initDecorationState", &Decoration::initDecorationState)
                            .method("setDecorationState", &Decoration::setDecorationState)
                            .method("showCleanEffectPanel", &Decoration::showCleanEffectPanel)
                            .method("setAnimationVisibleFalse", &Decoration::setAnimationVisibleFalse)
                            .method("getDisplayedCollectedReward", &Decoration::getDisplayedCollectedReward)
                            .method("checkIsCanCollect", &Decoration::checkIsCanCollect)
                            .method("setCollecting", &Decoration::setCollecting)
                            .method("collectReward", &Decoration::collectReward)
                            .method("collectRewardWithoutChild", &Decoration::collectRewardWithoutChild);

// Scripts pass plain object ids; the record methods add the mark of the second farm from the
// current scene, so an id means the farm that is shown. addMapDecorationData replaces a record
// that is already there, and whatever getMapDecorationData returned for it before is then gone. A
// method with several signatures needs overload to pick one, and collectSelfCollectDecoration is
// registered twice under one name, for two numbers and for a record.
const auto controller =
    ScriptClass<Controller>("Game", "CollectableDecorationController")
        .method("getCleanedTimes", &Controller::getCleanedTimes)
        .method("setCleanedTimes", &Controller::setCleanedTimes)
        .method("getLimitTimes", &Controller::getLimitTimes)
        .method("getCloseFriendExp", &Controller::getCloseFriendExp)
        .method("getHaveCleanedInNeighbor", &Controller::getHaveCleanedInNeighbor)
        .method("setHaveCleanedInNeighbor", &Controller::setHaveCleanedInNeighbor)
        .method("getDecorationRewards", &Controller::getDecorationRewards)
        .method("getCurrCollectReward",
                [](Controller& decorations, int objectId) -> CollectRewardData*
                {
                    // Scripts get a single reward in place of the list: the first special one
                    // while those last, then the first usual one. It lies inside the controller's
                    // config, so it must not be kept beyond clearDecorationData or a new config
                    // for that kind.
                    std::vector<CollectRewardData>* const rewards = decorations.getCurrCollectReward(objectId);
                    // Null stands for a missing record or config as well as for an empty list, on
                    // which front() would be undefined.
                    return rewards && !rewards->empty() ? &rewards->front() : nullptr;
                })
        .method("addMapDecorationData",
                [](Controller& decorations, int objectId) // scripts own nothing that native code keeps
                { decorations.addMapDecorationData(objectId, new Data); })
        .method("getMapDecorationData", &Controller::getMapDecorationData)
        .method("removeMapDecorationData", &Controller::removeMapDecorationData)
        .method("getCleanDecorationPlayerData", &Controller::getCleanDecorationPlayerData)
        .method("getTodayCleanerName", &Controller::getTodayCleanerName)
        .method("getYesterdayCleanerName", &Controller::getYesterdayCleanerName)
        .method("getPlayerSnsidCleanedDecoYesterday", &Controller::getPlayerSnsidCleanedDecoYesterday)
        .method("getCleanTimesByFriendLevel", &Controller::getCleanTimesByFriendLevel)
        .method("getRewardOrder", &Controller::getRewardOrder)
        .method("checkIsCollectableDecorationByItemId", &Controller::checkIsCollectableDecorationByItemId)
        .method("checkIsCollectableDecorationByObjectId", &Controller::checkIsCollectableDecorationByObjectId)
        .method("checkIsValidRcTree", &Controller::checkIsValidRcTree)
        .method("getCleanCountBySNSID", &Controller::getCleanCountBySNSID)
        .method("canCleanCollectableDecoInNeighbor", &Controller::canCleanCollectableDecoInNeighbor)
        .method("checkHaveCleanedInNeighbor", &Controller::checkHaveCleanedInNeighbor)
        .method("getObjectIdOfStoredCollectableDecoration", &Controller::getObjectIdOfStoredCollectableDecoration)
        .method("cleanNeighborCollectDecoration",
                overload<int, const char*>(&Controller::cleanNeighborCollectDecoration))
        .method("collectSelfCollectDecoration", overload<int, int>(&Controller::collectSelfCollectDecoration))
        .method("collectSelfCollectDecoration", overload<AreaData*>(&Controller::collectSelfCollectDecoration))
        .method("collectRcTreeAction", &Controller::collectRcTreeAction)
        .method("setHaveCleanNeighbor", &Controller::setHaveCleanNeighbor)
        .method("removeAllDecorationLogoSpriteOnMap", &Controller::removeAllDecorationLogoSpriteOnMap)
        .method("refreshAllCombineBaseState", &Controller::refreshAllCombineBaseState)
        .method("showAnswerLayer", &Controller::showAnswerLayer);
}
