/*
 * Hands out the farms as lazily built single objects and manages what stands in each of them: the
 * HUD, the pan and zoom layer and the panels. With fast switching each scene type has its own
 * farm, and sharedInstance() follows the working scene; without it these lookups mostly fall back
 * to the first farm. Adding and removing children also keeps m_uiCollisionRect up to date, the
 * largest screen area that a registered panel hides.
 */
#include "Game/Farm/Scene/GameScene.h"

#include "Engine/Base/Array.h"
#include "Engine/Layout/LayoutReader.h"
#include "Engine/Scene/Director.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/Ground/GameMapMiscLayer.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Farm/Scene/PendingPanels.h"
#include "Game/Fishing/CFishingController.h"
#include "Game/Fishing/Scene/CFishingScene.h"
#include "Game/Goods/TreeNursery/TreeWarehouse.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/UI/Fx/Ambient/FxSnowLayer.h"
#include "Game/UI/Panel/CLoadingScreen.h"

#include <algorithm>
#include <cmath>

namespace
{
engine::Node* childOf(engine::Node* parent, int tag)
{
    // Passes a missing parent on as null, so the layer getters below also work before the pan and
    // zoom layer is set.
    return parent ? parent->childByTag(tag) : nullptr;
}
}

// The farms

GameScene* GameScene::make(SceneType scene)
{
    auto* const farm = new GameScene;
    // The owner scene is set only after init(), so init() can't rely on it.
    farm->init();
    farm->setOwnerScene(scene);
    return farm;
}

GameScene* GameScene::sharedInstance()
{
    return GlobalData::instance()->getFastSwitch()
               ? getSceneByType(controllers()->getSceneManager()->getCurrentWorkingScene())
               : sharedFirstInstance();
}

GameScene* GameScene::sharedFirstInstance()
{
    // Built at the first call and kept from then on; callers share it and must not delete it.
    static GameScene* const farm = make(SceneTypeDefault);
    return farm;
}

GameScene* GameScene::sharedSecondInstance()
{
    // Standing before the static, this check keeps a second farm from being built while fast
    // switching is off.
    if (!GlobalData::instance()->getFastSwitch())
        return sharedFirstInstance();
    static GameScene* const farm = make(SceneTypeSecondFarm);
    return farm;
}

GameScene* GameScene::sharedThirdInstance()
{
    // There is no check for fast switching here, unlike in getSceneByType(), which gives the first
    // farm when it is off.
    static GameScene* const farm = make(SceneTypeThirdFarm);
    return farm;
}

GameScene* GameScene::getTheOtherScene()
{
    // Seen from the third farm, the other one is the second.
    const bool isOnSecond = currentScene() == SceneTypeSecondFarm;
    return isOnSecond ? sharedFirstInstance() : sharedSecondInstance();
}

GameScene* GameScene::getSceneByType(int type)
{
    if (!GlobalData::instance()->getFastSwitch())
        return sharedFirstInstance();
    if (type == SceneTypeSecondFarm)
        return sharedSecondInstance();
    return type == SceneTypeThirdFarm ? sharedThirdInstance() : sharedFirstInstance();
}

bool GameScene::hasInstance()
{
    // Asking may itself create the farm; the answer tells only whether its view is built.
    return sharedInstance()->m_isViewBuilt;
}

GameScene::GameScene() : m_pending(std::make_unique<PendingPanels>())
{
    engine::LayoutReader::setResolutionScale(engine::Director::instance()->getContentScaleFactor());
}

GameScene::~GameScene()
{
    TreeWarehouse::destroyLevelupData();
}

void GameScene::setShopClassTypes(engine::Array* types)
{
    m_shopClassTypes = types;
}

// What stands in it

engine::Node* GameScene::getHUDLayer()
{
    if (engine::Node* const hud = childByTag(KHUDTag))
        return hud;
    // The only one may still stand in the other farm.
    const int other = m_ownerScene == SceneTypeSecondFarm ? SceneTypeDefault : SceneTypeSecondFarm;
    // The lookup can build the other farm if it doesn't exist yet.
    return GlobalData::instance()->getFastSwitch() ? getSceneByType(other)->childByTag(KHUDTag) : nullptr;
}

HUDLayer* GameScene::getHUDLayer2()
{
    return dynamic_cast<HUDLayer*>(getHUDLayer());
}

void GameScene::setHUDLayer(HUDLayer* hud)
{
    // Holds the HUD while it has no parent: if it is the former one or comes from the other farm,
    // removal could drop the last reference.
    const engine::Ref<HUDLayer> keep(hud);
    // The search covers the other farm as well, so the HUD moves over instead of existing twice.
    // Passing null just removes it.
    if (engine::Node* const former = getHUDLayer())
        former->removeFromParent();
    if (hud)
        addChild(hud, HUD_ZORDER, KHUDTag);
}

void GameScene::setPanZoomLayer(LayerPanZoom* layer)
{
    const engine::Ref<LayerPanZoom> keep(layer);
    if (m_panZoomLayer)
        m_panZoomLayer->removeFromParent();
    // Set before addChild(), which compares the child with the pan and zoom layer to leave it out
    // of batching.
    m_panZoomLayer = layer;
    if (layer)
        addChild(layer, 0, PanZoomLayerTag);
}

engine::Node* GameScene::getGardenLayer()
{
    return childOf(getPanZoomLayer(), kGardenTag);
}

FxSnowLayer* GameScene::getSnowLayer()
{
    return dynamic_cast<FxSnowLayer*>(childOf(getPanZoomLayer(), kFxSnowTag));
}

engine::Node* GameScene::getLabBarnBuildingNode()
{
    return childOf(getPanZoomLayer(), kLabBarnTag);
}

engine::Node* GameScene::getWaterFarmEffectLayer()
{
    return childOf(getPanZoomLayer(), kWaterEffectTag);
}

float GameScene::getScaleForAreaBase()
{
    // The root softens the zoom: a layer scale of 4 gives 2, and 0.25 gives 0.5. Without a layer
    // the scale is 1.
    return m_panZoomLayer ? std::sqrt(m_panZoomLayer->getScale()) : 1;
}

engine::Node* GameScene::getDisplayNodeScene()
{
    return isFishing() ? CFishingScene::getInstance() : nullptr;
}

bool GameScene::isFishing()
{
    return controllers()->getFishingController()->getContext()->getIsInFishingScene();
}

bool GameScene::getIsSceneInteractionState()
{
    constexpr int busyStates[] = {GameMapState_plow,       GameMapState_move,           GameMapState_sell,
                                  GameMapState_seed,       GameMapState_ornament,       GameMapState_storage,
                                  GameMapState_gear,       GameMapState_tree,           GameMapState_buildings,
                                  GameMapState_automation, GameMapState_batchProducing, GameMapState_register,
                                  GameMapState_mapEdit};
    // No state stands in the list twice, so the count is 0 or 1 and serves as the answer. Without
    // a map nothing is busy.
    return gameMap && std::count(std::begin(busyStates), std::end(busyStates), gameMap->getState());
}

// What panels hide. Scripts register the panels that count with a size.

void GameScene::updateUICollisionRect(engine::Node* panel)
{
    // Only direct children with a registered tag count.
    if (panel->getParent() != this || !findCollisionSizeByTag(panel->getTag()))
        return;
    // The content size ignores the panel's own scale: a width of 400 at scale 0.5 hides 200.
    const engine::Size& size = panel->getContentSize();
    const engine::Rect hidden(panel->convertToWorldSpace({}),
                              {size.width * panel->getScaleX(), size.height * panel->getScaleY()});
    const auto area = [](const engine::Rect& rect) { return rect.size.width * rect.size.height; };
    // Only the largest rectangle is kept, not a union; of two equal ones the first stays.
    if (area(hidden) > area(m_uiCollisionRect))
        m_uiCollisionRect = hidden;
}

void GameScene::addChild(engine::Node* child)
{
    // Declaring addChild in this class hides the base's overloads, so the shorter forms are passed
    // on by hand.
    Layer::addChild(child);
}

void GameScene::addChild(engine::Node* child, int z)
{
    Layer::addChild(child, z);
}

void GameScene::addChild(engine::Node* child, int z, int tag)
{
    const engine::Ref<engine::Node> keep(child);
    // The child must be attached before its area is measured, since updateUICollisionRect() checks
    // its parent and uses its world position.
    Layer::addChild(child, z, tag);
    if (!child || child == getPanZoomLayer())
        return;
    child->setAutoBatchEnabled(true);
    if (z == PANEL_ZORDER)
        updateUICollisionRect(child);
}

void GameScene::removeChild(engine::Node* child, bool cleanup)
{
    if (!child || child->getParent() != this)
        return;
    // An alert may have the tag of a panel.
    const int tag = child->getTag();
    // This has to happen while the child is still attached, as the tag lookup finds only present
    // children. If another child answers to the tag, the registered panel is left alone.
    if (const char* const name = findLayerIdByTag(tag); name && childByTag(tag) == child)
        unregisterLayer(std::string(name).c_str());
    Layer::removeChild(child, cleanup);
    // With only the largest area stored, the next largest is unknown after a removal, so it is
    // measured anew from the panels that remain.
    m_uiCollisionRect = {};
    for (engine::Object* const child : *getChildren())
        if (auto* const panel = static_cast<engine::Node*>(child); panel->getZOrder() == PANEL_ZORDER)
            updateUICollisionRect(panel);
}
