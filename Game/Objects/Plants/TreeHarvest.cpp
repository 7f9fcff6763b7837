/*
 * Turns a ripe tree into goods in the barn and sets it growing again. The work has two halves:
 * gather() changes the records at once, and showHarvest() plays the flying fruit, rolls for drops
 * and updates the picture. A tap goes through harvest(), which may put a progress bar between the
 * halves; the crop harvester goes through performDuzovazerePick(), which runs them back to back.
 * The number of units passes from one half to the other through the actual number, so gather() has
 * to come first.
 */
#include "Game/Objects/Plants/Tree.h"

#include "Engine/Render/Sprite.h"
#include "Framework/Audio/CAudioService.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/CropHarvester/CDuzovazereController.h"
#include "Game/Objects/ProgressBar.h"
#include "Game/Objects/TaskQueue.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Library/Util/CSingleton.h"
#include "Library/Util/CStringBuffer.h"

namespace
{
constexpr int complete = 100;
constexpr float secondsBetweenUnits = 0.5f;

CDuzovazereController* harvester()
{
    return Zentik::CSingleton<CDuzovazereController>::instance();
}
}

// By the player

void Tree::harvest()
{
    if (!m_baseSprite || remainingProcessingTimeInPercentage() < complete)
        return;
    removeStatusUI();
    // From here until postInput the tree is taken. A second tap would otherwise collect the same
    // fruit again.
    if (m_bHarvested)
        return;
    // Set before the action is saved, because the saved amount and "randhit" are read from it.
    setActualNum(m_areaData->getMoveTobarFactor());
    GameMap* const map = getGameMap();
    if (map && map->getState() != GameMapState_normal)
        askForNormalMap();
    m_bHarvested = true;
    if (map)
        map->setLastTapedItem(this);

    // If check() says no, the harvest waits behind a progress bar; otherwise it is finished within
    // this call.
    m_bHarvestQueued = !check();
    if (!harvester()->getDuzovazereMode())
        QMGameStateController::instance()->saveAction(
            m_areaData, "items", "collect_product",
            actionParameters({{"randhit", getActualNum() > 1 ? "1" : "0"}, {"scene", std::to_string(getOwnerScene())}}),
            0, getActualNum(), !harvester()->getInSlideBatchMode());
    // The goods are booked and the growth restarted before the bar runs, so the result does not
    // hang on the bar reaching its end.
    gather(getActualNum());
    engine::Dictionary* const task =
        actionParameters({{"name", Zentik::localized("progressbar_title_harvesting")}, {"type", "Harvesting"}});
    // postInput looks for the type "Harvesting" in this dictionary, on both ways.
    if (m_bHarvestQueued)
        queue(task, false);
    else
        postInput(task);
    // A tree for a limited time that cannot bear again goes after this harvest.
    if (isLimitedTimeItem() && !isValidToProduceForLimitedItem())
        delayRemove();
}

void Tree::collectProductAction(engine::Dictionary* parameters, int count)
{
    // The scene is added to the caller's own dictionary. The amount below is a product: a count of
    // 3 with an actual number of 2 saves 6.
    parameters->setObject(engine::String::create(std::to_string(getOwnerScene())), "scene");
    QMGameStateController::instance()->saveAction(m_areaData, "items", "collect_product", parameters, 0,
                                                  count * getActualNum(), true);
}

// Behind a progress bar

void Tree::queue(engine::Dictionary* parameters, bool skipBar)
{
    constexpr unsigned char waiting = 150;
    // The tree is dimmed while it waits; runHarvestAnimation makes it opaque again.
    if (m_baseSprite)
        m_baseSprite->setOpacity(waiting);
    TaskQueue::instance()->addTask({this, &Tree::preInput}, {this, &Tree::postInput},
                                   GameScene::getSceneByType(getOwnerScene())->getHUDLayer(), progressBarPlaceOf(*this),
                                   parameters, skipBar);
}

void Tree::preInput(engine::Object*)
{
    constexpr float interval = 0.1f;
    // The bar is moved along with the tree ten times a second, until postInput stops that.
    if (m_bHarvestQueued)
        schedule({this, &Tree::updateProgressBarPosition}, interval);
}

void Tree::postInput(engine::Object* parameters)
{
    unschedule({this, &Tree::updateProgressBarPosition});
    auto* const task = dynamic_cast<engine::Dictionary*>(parameters);
    // A missing dictionary or a value of another class gives null here, and the task is ignored.
    const auto* const type = task ? dynamic_cast<engine::String*>(task->objectForKey("type")) : nullptr;
    if (!type || std::string_view(type->c_str()) != "Harvesting")
        return;
    showHarvest();
    // Cleared last, so that the tree takes no new harvest until this one has been shown.
    m_bHarvested = false;
}

// The harvest itself

void Tree::preHarvestTree(float)
{
    preHarvestTreeWithNum(1);
}

void Tree::preHarvestTree(engine::Object* count)
{
    const auto* const text = dynamic_cast<engine::String*>(count);
    // Text that is no number, zero or negative harvests nothing.
    if (text && text->toInt() > 0)
        preHarvestTreeWithNum(text->toInt());
}

void Tree::preHarvestTreeWithNum(int count)
{
    // Three harvests with a factor of 2 make 6 units.
    harvestTree(count * m_areaData->getMoveTobarFactor());
}

void Tree::harvestTree(int count)
{
    gather(count);
    showHarvest();
}

void Tree::gather(int count)
{
    // The call names the base class, since a plain harvest() would come back to the override.
    Plant::harvest();
    if (m_pStarSprite)
    {
        m_pStarSprite->removeFromParent();
        m_pStarSprite = nullptr;
    }
    m_areaData->setFriendFertilizerTime(0); // also at home, where no star shows the help
    cleanBubble();
    m_areaData->setPollinated(0);
    const int product = getProductId();
    // Without a product nothing reaches the barn, and startGrowing is not called either.
    if (!product)
        return;
    // showHarvest reads this to know how many units to let fly.
    setActualNum(count);
    m_areaData->moveToBarn(std::to_string(product).c_str(), count);
    m_areaData->startGrowing();
}

void Tree::showHarvest()
{
    if (!getProductId())
        return;
    runHarvestAnimation();
    harvestRandomDrop();
    if (getActualNum() > 1)
    {
        // One unit is shown at once and the timer's repeat count leaves out its first run: for 5
        // units, 3 repeats make 4 runs, 5 in all. The check above keeps the subtraction from
        // wrapping below zero.
        const auto more = static_cast<unsigned>(getActualNum() - 2);
        schedule({this, &Tree::runHarvestAnimation}, secondsBetweenUnits, more, secondsBetweenUnits);
        schedule({this, &Tree::harvestRandomDrop}, secondsBetweenUnits, more, secondsBetweenUnits);
    }
    // Now the picture may fall back to a young tree, although the growth began in gather().
    scheduleChangeState();
}

void Tree::runHarvestAnimation(float)
{
    constexpr unsigned char opaque = 255;
    HUDLayer* const hud = getHUD();
    // The dimming of queue() ends here, unless the player has set the trees to be see-through.
    if (m_baseSprite && !(hud && hud->getTranValue()))
        m_baseSprite->setOpacity(opaque);
    if (harvester()->getDuzovazereMode())
        return;
    getApp()->getAudioService()->playEffect("collecting.mp3");
    const int productId = getProductId();
    const std::string picture = QMUtils::getDocumentResourcePath(false, getId()) + "/" + std::to_string(getId()) + "/" +
                                std::to_string(productId) + ".png";
    // Without a picture of the product, a line of text such as "+1" and its name rises instead.
    if (QMUtils::isImageResourceAvailable(picture))
        return flyToBarn(productId, false, 1, 0);
    const StoreData* const product = GlobalData::instance()->getStoreData(productId);
    showTextAnimation(Zentik::CStringBuffer<128>("+1 %s", product ? product->getName().c_str() : ""), false, false);
}

void Tree::harvestRandomDrop(float)
{
    rollForDrop(getId(), getProductId());
}

// By the crop harvester

void Tree::performDuzovazerePick()
{
    const GameMap* const map = getGameMap();
    // No map counts as an invalid state, so the pick is refused below.
    const int state = map ? map->getState() : GameMapState_invalid;
    if (!m_baseSprite || remainingProcessingTimeInPercentage() < complete ||
        (state != GameMapState_normal && state != GameMapState_seed))
        return;
    removeStatusUI();
    if (m_bHarvested)
        return;
    if (state != GameMapState_normal)
        askForNormalMap();
    // The float picks the overload for timers. A plain 0 would fit a pointer just as well, and the
    // call would be ambiguous.
    preHarvestTree(0.f);
}
