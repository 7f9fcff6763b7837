/*
 * Loads a building's picture or animated layout by the building's name, and turns a tap on it into
 * one of two calls, for a locked or an unlocked building. While on the stage it listens for
 * touches and for changes of skin. A change goes to a script, which can reload the skin through
 * the binding at the end. A touch is claimed on the map in ccTouchBegan(), and the claim is given
 * back when the touch ends or is cancelled.
 */
#include "Game/Objects/OuterMap/OuterAreaBase.h"

#include "Engine/Input/Touches.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Engine/Script/ScriptClass.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/UI/CLayoutManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Panel/ContainsTouch.h"

namespace
{
bool isLayout(const std::string& skin)
{
    // The name may hold "ccbi" anywhere, not just as its ending.
    return skin.find("ccbi") != std::string::npos;
}

/// The map doesn't hear the end of a touch that a building has swallowed, and would refuse the next one.
void freeMap()
{
    if (GameMap* const map = mapOnScreen())
        map->setAreaBaseHandledTouch(false);
}
}

OuterAreaBase::~OuterAreaBase() = default;

void OuterAreaBase::onEnter()
{
    Node::onEnter();
    startTouches(this, true);
    getApp()->getEventCenter()->sigBuildingSkinChanged.connect(this, &OuterAreaBase::onSkinChanged);
    // A skin loaded before the building came on the stage, as from a subclass's init(), gets its
    // delegate here. loadBuildingSkin() sets it only for a building already on the stage.
    if (m_animationManager)
        m_animationManager->setDelegate(this);
}

void OuterAreaBase::onExit()
{
    getApp()->getEventCenter()->sigBuildingSkinChanged.disconnect(this);
    stopTouches(this);
    if (m_animationManager)
        m_animationManager->setDelegate(nullptr);
    Node::onExit();
}

void OuterAreaBase::setHide(bool hide)
{
    Node::setHide(hide);
    if (m_animationManager)
        m_animationManager->setFakeMode(hide);
}

// Skins

bool OuterAreaBase::loadBuildingSkin()
{
    // The old skin goes first, so a return of false further down leaves no picture behind and both
    // members null.
    removeBubble();
    removeChildByTag(skinTag);
    m_buildingNode = nullptr;
    m_animationManager = nullptr;

    std::string sheet;
    std::string skin;
    if (!GameUtil::getBuildingCCBIName(getBuildingName(), sheet, skin, true))
        return false;
    Zentik::CTextureManager* const textures = getApp()->getTextureManager();
    if (!sheet.empty())
    {
        const std::string path = QMUtils::getAvailableResourcePath(sheet);
        if (path.empty())
            return false;
        textures->loadTextureSheet(path.c_str());
    }

    Node* node = nullptr;
    // Only a picture that comes with a sheet is a frame of that sheet. A layout, with or without a
    // sheet, and a picture without one are loaded from files of their own.
    if (!isLayout(skin) && !sheet.empty())
        node = textures->spriteWithFrameNameSafe(skin.c_str());
    else
    {
        const std::string path = skin.empty() ? "" : QMUtils::getAvailableResourcePath(skin);
        if (path.empty())
            return false;
        engine::AnimationManager* animations = nullptr;
        node = isLayout(skin) ? getApp()->getLayoutManager()->loadCCBILayout(path.c_str(), this, &animations)
                              : textures->spriteWithFileNameSafe(path.c_str());
        // For a plain picture this is still null, since only the layout loader fills it in.
        if (node)
            m_animationManager = animations;
        if (m_animationManager && isOnStage())
            m_animationManager->setDelegate(this);
    }
    if (!node)
        return false;
    node->setScale(engine::Director::instance()->getContentScaleFactor());
    // With the anchor in the middle and the position at 0, the skin's centre falls on the
    // building's own position.
    node->setAnchorPoint({0.5f, 0.5f});
    node->setIgnoreAnchor(false);
    node->setPosition(0, 0);
    addChild(node, 0, skinTag);
    m_buildingNode = node;
    return true;
}

void OuterAreaBase::onSkinChanged(const std::string& building, int)
{
    // The signal reaches the other buildings on the stage as well, so the name picks out the one
    // that is meant.
    if (building == getBuildingName())
        CLuaHelper::executeGlobalFunction("common/ui.lua", "ui_tryChangeBuildingSkin",
                                          {engine::LuaValue(this, "OuterAreaBase"), "OuterAreaBase"});
}

// Touches

bool OuterAreaBase::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    const GlobalData* const data = GlobalData::instance();
    GameMap* const map = mapOnScreen();
    // The map lets one building have a touch. Once one has claimed it, the others under the finger
    // are refused here.
    if (data->isStranger() || !map || map->isAreaBaseHandledTouch())
        return false;
    // Forgets the movement of the last touch, or one drag would spoil the taps after it.
    setTouchMoved(false);
    if (data->isNeighbor() || map->getState() != GameMapState_normal || !isTouched(touch))
        return false;
    map->setAreaBaseHandledTouch(true);
    return true;
}

void OuterAreaBase::ccTouchMoved(engine::Touch*, engine::Event*)
{
    setTouchMoved(true);
}

void OuterAreaBase::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    // The claim is given back before the tap acts, and also when the touch turns out to be no tap:
    // one that has moved, or that ends beside the building.
    freeMap();
    if (!getTouchMoved() && isTouched(touch))
        onClicked();
}

void OuterAreaBase::ccTouchCancelled(engine::Touch*, engine::Event*)
{
    freeMap();
}

bool OuterAreaBase::isTouched(engine::Touch* touch)
{
    // The map also asks buildings of a farm that isn't shown.
    return isOnStage() && isOnShow() && containsTouchLocation(touch, getBuildingNode());
}

void OuterAreaBase::onClicked()
{
    if (isUnlocked())
        onClickedIfUnlocked();
    else
        onClickedIfLocked();
}

engine::Node* findOuterBuilding(int tag)
{
    const LayerPanZoom* const land = GameScene::sharedInstance()->getPanZoomLayer();
    return land ? land->childByTag(tag) : nullptr;
}

static const auto binding = engine::ScriptClass<OuterAreaBase, engine::Node>("Game", "OuterAreaBase")
                                .method("getBuildingName", &OuterAreaBase::getBuildingName)
                                .method("loadBuildingSkin", &OuterAreaBase::loadBuildingSkin)
                                .method("getBuildingNode", &OuterAreaBase::getBuildingNode)
                                .method("getAnimationManager", &OuterAreaBase::getAnimationManager);
