/*
 * Shows the kitchen on the farm as an animated layout and steers it through construction, moving
 * and taps. What the player sees is m_layout, while an empty m_baseSprite with the same size,
 * place and scale stands in wherever a picture is needed. Whether the record in m_areaData is
 * under construction decides which sequence runs and whether a tap opens the materials or the
 * kitchen's window. Delivered materials go through useMaterial to checkIfComplete, and the three
 * touch handlers share touchMoved to tell a tap from a drag.
 */
#include "Game/Objects/Building/Kitchen.h"

#include "Engine/Input/Touch.h"
#include "Engine/Render/Sprite.h"
#include "Framework/Audio/CAudioService.h"
#include "Framework/Graphics/CGraphicsUtil.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Construction/MaterialSupply.h"
#include "Game/Objects/MapObjectLayout.h"
#include "Game/Objects/MapOf.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Fx/FX.h"

using engine::Point;
using engine::Sprite;

Kitchen::Kitchen(AreaData* record) : ContructableAreaBase(record)
{
    // Called from the constructor, this virtual method is the kitchen's own version, even if a
    // further class overrides it.
    loadBuildingSkin();
}

Kitchen::~Kitchen()
{
    // The manager is reference counted and may outlive the kitchen, so the pointer back has to go.
    // It is cleared only while it still points here, to leave another delegate in place.
    if (m_animations && m_animations->getDelegate() == this)
        m_animations->setDelegate(nullptr);
}

// The display

bool Kitchen::loadBuildingSkin()
{
    constexpr int layoutLevel = 2;
    constexpr int areaLevel = 10;
    m_nBuildingSkinId = GameUtil::getBuildingSkinId(std::to_string(getId()));
    const std::string skin = std::to_string(m_nBuildingSkinId);
    // A skin id below 1 means the kitchen's own look. With id 500 and skin 0 the path ends in
    // 500/OnMap_kitchen, with skin 7 in 7/7.
    const std::string path = QMUtils::getResourcePath() + "/" +
                             (m_nBuildingSkinId < 1 ? std::to_string(getId()) + "/OnMap_kitchen" : skin + "/" + skin);
    getApp()->getTextureManager()->loadTextureSheet((path + ".plist").c_str());
    const MapObjectLayout layout = loadMapObjectLayout(path + ".ccbi", this);
    // The old nodes are removed only once the new layout is there, so a failed load leaves the
    // earlier picture and its animations in place.
    if (layout.root)
    {
        if (m_layout)
            m_layout->removeFromParent();
        if (m_baseSprite)
            m_baseSprite->removeFromParent();
        m_layout = layout.root;
        m_animations = layout.animations;
        const Point place(static_cast<float>(m_areaData->getOffsetX()), static_cast<float>(m_areaData->getOffsetY()));
        const float scale = Zentik::CGraphicsUtil::getScaleValueForSprite();
        m_layout->setScale(scale);
        m_layout->setPosition(place);
        addChild(m_layout, layoutLevel);

        // Nothing to see, but the kitchen has a size by it.
        m_baseSprite = Sprite::create();
        m_baseSprite->setContentSize(m_layout->getContentSize());
        m_baseSprite->setScale(scale);
        m_baseSprite->setPosition(place);
        addChild(m_baseSprite, areaLevel);
        // Mirrored by a negative horizontal scale. This has to follow setScale, which sets both
        // axes and would undo it.
        if (m_areaData->getFlipped() >= 1)
        {
            m_layout->setScaleX(-scale);
            m_baseSprite->setScaleX(-scale);
        }
    }
    // After a failed reload the earlier manager still serves, and the result is true.
    if (!m_animations)
        return false;
    // Needed for completedAnimationSequenceNamed, without which the kitchen would not go from
    // "upgrade" to "idle".
    m_animations->setDelegate(this);
    play(m_areaData->isUnderConstruction() ? "uc" : "idle");
    return true;
}

void Kitchen::play(const char* sequence)
{
    if (m_animations)
        m_animations->runAnimationsForSequenceNamed(sequence);
}

// Only "upgrade" leads on to another sequence; the end of the others is ignored here.
void Kitchen::completedAnimationSequenceNamed(const char* name)
{
    if (std::string(name) == "upgrade")
        play("idle");
}

void Kitchen::playMoveUpAnimation()
{
    if (!m_areaData->isUnderConstruction())
        play("move_up");
}

void Kitchen::playMoveDownAnimation()
{
    if (!m_areaData->isUnderConstruction())
        play("move_down");
}

void Kitchen::playUpgradeAnimation()
{
    play("upgrade");
}

void Kitchen::assembleIncompleteUI()
{
    playUpgradeAnimation();
}

void Kitchen::addMoveSelectionPopup(bool isNew, bool isPlacing)
{
    AreaBase::addMoveSelectionPopup(isNew, isPlacing);
    playMoveUpAnimation();
}

void Kitchen::setObjectHighlight(bool highlight)
{
    // Losing the highlight isn't enough to lower the kitchen: the player must also have put it
    // down.
    if (!highlight && isPutDownByPlayer(this))
        playMoveDownAnimation();
    AreaBase::setObjectHighlight(highlight);
}

void Kitchen::rotateObject()
{
    AreaBase::rotateObject();
    // The base class doesn't know m_layout, so it is mirrored here. Changing the sign keeps the
    // size: 0.5 becomes -0.5, and the next turn brings 0.5 back.
    if (m_layout)
        m_layout->setScaleX(-m_layout->getScaleX());
}

// Construction

int Kitchen::canUseMaterial(int itemId)
{
    // On a locked tile no material can be used, whatever the construction still needs.
    return isInLockedTile() ? 0 : AreaBase::canUseMaterial(itemId);
}

void Kitchen::useMaterial(int itemId, int count)
{
    // The check follows each delivery, so the one that brings the last material also finishes the
    // construction.
    addMaterial(*m_areaData, itemId, count);
    checkIfComplete();
}

bool Kitchen::checkIfComplete()
{
    if (!finishConstruction(this))
        return false;
    FX::showBuildingUpgradeAnimation(this, m_baseSprite, 0, 0, 1);
    return true;
}

// Taps

bool Kitchen::isInScaledBoundingBox(const Point& point)
{
    return isOnMiddleOfPicture(*this, point);
}

bool Kitchen::isAreaBaseTouched(const Point& point)
{
    return isTouched(point) || isInScaledBoundingBox(point);
}

bool Kitchen::ccTouchBegan(engine::Touch* touch, engine::Event* event)
{
    // On a stranger's farm the touch is refused before the base class sees it.
    if (GlobalData::instance()->isStranger() || !AreaBase::ccTouchBegan(touch, event))
        return false;
    touchMoved = false;
    mapOf(this)->setAreaBaseHandledTouch(true);
    return true;
}

void Kitchen::ccTouchMoved(engine::Touch*, engine::Event*)
{
    touchMoved = true;
}

void Kitchen::ccTouchEnded(engine::Touch*, engine::Event*)
{
    if (touchMoved)
        return;
    GameMap* const map = mapOf(this);
    const int state = map->getState();
    const bool isBuilt = !m_areaData->isUnderConstruction();
    // Away from home a tap opens the materials only while the kitchen is unfinished and the map is
    // in its normal state. Otherwise a text is shown.
    if (!GlobalData::instance()->isMyFarm())
    {
        if (isBuilt || state != GameMapState_normal)
            return showTextAnimation(Zentik::localized("neighbor_is_not_seed"), false, false);
        return openIncompleteUI();
    }
    // In the remaining states the tap belongs to the map's current tool, so the map gets the
    // kitchen as the selected object and no window opens.
    if (state != GameMapState_normal && state != GameMapState_seed)
        return map->onMapObjSelected(this);
    map->setLastTapedItem(this);
    if (isBuilt)
    {
        constexpr int comic = 26;
        // The comic goes first: the window opens only when none was shown.
        if (!GameScene::sharedInstance()->showLightHouseComic(comic))
            openUI();
        return map->onMapObjSelected(this);
    }
    // Seeding is ended before the materials open, so that the map is back in its normal state
    // behind the panel.
    if (state == GameMapState_seed)
        getApp()->getEventCenter()->sigMapStateChanged(GameMapState_normal);
    openIncompleteUI();
}

void Kitchen::openIncompleteUI()
{
    showMaterialPanel(this);
    // Set here too, since a visitor's tap and outside callers arrive without having set it.
    mapOf(this)->setLastTapedItem(this);
}

void Kitchen::openUI()
{
    GameScene::sharedInstance()->showKitchenLayer(0, -1, 0, 0, nullptr);
    getApp()->getAudioService()->playEffect("panel_open.mp3");
}
