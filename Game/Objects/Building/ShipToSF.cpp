/*
 * Shows the island picture of the current farm theme and turns a tap on it into a change of farm.
 * A single instance is made on demand and kept; init() takes its size from the picture, and
 * applyTheme() later swaps the picture alone. Touches are listened for between onEnter() and
 * onExit(): the first handler claims a touch, a move marks it as a drag, and the last acts on an
 * unmoved one. On a visit the neighbour's other farm is opened, otherwise the scene manager
 * switches.
 */
#include "Game/Objects/Building/ShipToSF.h"

#include "Engine/Input/Touches.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Framework/Resourcing/CResourceManager.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Island/CSecondFarmController.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Players/Neighbours/CNeighborController.h"
#include "Game/Players/Neighbours/CNeighborList.h"
#include "Game/Progress/Skills/SkillManager.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/QMGameStateManager.h"

using engine::Sprite;

namespace
{
constexpr int islandTag = 100;
constexpr int secondFarmIsLocked = 29; ///< what the lighthouse explains

// Theme 3 gives "/farm_theme/3_misc/3_island.png" under the cache root, whether or not the file is
// there, so callers check before they use it.
std::string findPicture(int themeId)
{
    if (themeId < 1)
        return QMUtils::getAvailableResourcePath("island.png");
    const std::string theme = std::to_string(themeId);
    return getApp()->getResourceManager()->getCacheRootPath() + "/farm_theme/" + theme + "_misc/" + theme +
           "_island.png";
}

// Having no map on screen counts as normal, so it does not block touches.
int getMapState()
{
    const GameMap* const map = mapOnScreen();
    return map ? map->getState() : GameMapState_normal;
}

/// On a visit: from one farm of the neighbour to the other.
void visitOtherFarm()
{
    // The player's own second farm must be unlocked as well as the neighbour's, or the tap does
    // nothing.
    if (QMGameStateManager::sharedManager()->isInNPC() ||
        !controllers()->getSecondFarmController()->getContext()->isUnlocked())
        return;
    PlayerData* const neighbour = CNeighborList::sharedNeighborList()->getCurrentNeighbor();
    if (!neighbour || !neighbour->getIsUnlockSF())
        return;
    const SceneType scene = controllers()->getNeighborController()->getNeighborLoadingScence();
    if (scene == SceneTypeDefault || scene == SceneTypeSecondFarm)
        controllers()->getNeighborController()->visitNeighborFarm(
            neighbour, scene == SceneTypeDefault ? SceneTypeSecondFarm : SceneTypeDefault, true);
}
}

ShipToSF* ShipToSF::sharedInstance()
{
    // Until there is a picture, each call tries anew.
    static ShipToSF* instance = nullptr;
    if (instance)
        return instance;
    // The Ref takes over the first reference, so a ship whose init() fails is freed on return and
    // the static pointer stays null.
    auto ship = engine::Ref<ShipToSF>::adopt(new ShipToSF);
    if (!ship->init())
        return nullptr;
    ship->retain(); // for the rest of the process
    return instance = ship;
}

bool ShipToSF::init()
{
    std::string picture = findPicture(GameScene::sharedInstance()->getCurrThemeID());
    // A theme whose picture is not available falls back to the default one, and without that too
    // init() fails.
    if (!QMUtils::isImageResourceAvailable(picture))
        picture = findPicture(0);
    Sprite* const island = QMUtils::isImageResourceAvailable(picture) ? Sprite::create(picture) : nullptr;
    if (!Node::init() || !island)
        return false;
    // Node and sprite are enlarged by the same factor, so the touch area matches the picture: a
    // content width of 50 at a factor of 2 makes both 100 wide.
    const float density = engine::Director::instance()->getContentScaleFactor();
    const engine::Size size(density * island->getContentSize().width, density * island->getContentSize().height);
    setContentSize(size);
    island->setScale(density);
    island->setPosition(size.width / 2, size.height / 2);
    addChild(island, 0, islandTag);
    return true;
}

void ShipToSF::applyTheme(int themeId)
{
    const std::string picture = findPicture(themeId);
    auto* const island = dynamic_cast<Sprite*>(childByTag(islandTag));
    const Sprite* const themed =
        island && QMUtils::isImageResourceAvailable(picture) ? Sprite::create(picture) : nullptr;
    // Size and scale stay as init() set them, and so does the touch area. If the new picture is
    // unavailable, the old one remains.
    if (themed)
        island->setDisplayFrame(themed->getDisplayFrame());
}

void ShipToSF::onEnter()
{
    Node::onEnter();
    startTouches(this, false);
}

void ShipToSF::onExit()
{
    stopTouches(this);
    Node::onExit();
}

bool ShipToSF::isTouched(engine::Touch* touch) const
{
    return engine::Rect({}, getContentSize()).contains(convertTouchToNodeSpace(touch));
}

bool ShipToSF::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    if (getMapState() != GameMapState_normal || SkillManager::sharedInstance()->isRunningSkill())
        return false;
    // The same instance serves one touch after another, so the mark of an earlier drag has to be
    // cleared.
    m_touchMoved = false;
    return isTouched(touch);
}

void ShipToSF::ccTouchMoved(engine::Touch*, engine::Event*)
{
    m_touchMoved = true;
}

void ShipToSF::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    // Lifting the finger outside the island cancels the tap, even without a reported move.
    if (m_touchMoved || !isTouched(touch))
        return;
    if (GlobalData::instance()->isNeighbor())
        return visitOtherFarm();
    // The order matters: in the plow state no switch is tried and nothing is explained. The
    // explanation appears only when switchScene() returns false.
    if (getMapState() != GameMapState_plow && !controllers()->getSceneManager()->switchScene())
        GameScene::sharedInstance()->showLightHouseKeyEvent(secondFarmIsLocked);
}
