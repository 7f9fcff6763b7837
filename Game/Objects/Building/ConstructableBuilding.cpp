/*
 * Draws a building as a picture or an animated layout and leads a tap to what fits its state. init
 * calls update, which throws the old nodes away and builds new ones from the current skin, the
 * finished flag and the flip; a new skin goes the same way through loadBuildingSkin. Animations
 * follow each other by name through the completion callback. On the player's own farm a tap opens
 * the material panel during construction and the feature afterwards, and used materials lead to
 * finishConstruction.
 */
#include "Game/Objects/Building/ConstructableBuilding.h"

#include "Engine/Input/Touch.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Framework/Audio/CAudioService.h"
#include "Framework/Graphics/CGraphicsUtil.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/Scripting/CFeature.h"
#include "Framework/Scripting/CLuaService.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Construction/MaterialSupply.h"
#include "Game/Objects/MapObjectLayout.h"
#include "Game/Objects/MapOf.h"
#include "Game/Session/Application/GameApplication.h"

#include <cstdlib>

using engine::Node;
using engine::Point;
using engine::Sprite;

namespace
{
constexpr int pictureLevel = 2;

/// The item's file, empty where there is none.
std::string findFile(int itemId, const std::string& name)
{
    return QMUtils::getAvailableResourcePath(std::to_string(itemId) + "/" + name);
}

// Mirroring twice restores the node, so it must be done once per flip or once on freshly built
// nodes. Null is allowed because a building may lack a layout or a picture.
void mirror(Node* node)
{
    if (!node)
        return;
    node->setScaleX(-node->getScaleX());
    node->setPositionX(-node->getPositionX());
}
}

// Only stores the names. Drawing waits for init, because update is virtual and would not reach a
// derived class from here.
ConstructableBuilding::ConstructableBuilding(AreaData* record, const std::string& completeImage,
                                             const std::string& constructionImage, Zentik::CFeature* feature)
    : AreaBase(record), m_feature(feature), m_completeImage(completeImage), m_constructionImage(constructionImage)
{
}

// A null or empty name falls back to the item's id, so m_layoutName is never empty after this
// constructor. getId can be used as AreaBase is already built.
ConstructableBuilding::ConstructableBuilding(AreaData* record, const char* layoutName, Zentik::CFeature* feature)
    : AreaBase(record), m_feature(feature),
      m_layoutName(layoutName && *layoutName ? std::string(layoutName) : std::to_string(getId()))
{
}

ConstructableBuilding::~ConstructableBuilding()
{
    // Leaves the manager alone if it has been given another delegate in the meantime.
    if (m_animations && m_animations->getDelegate() == this)
        m_animations->setDelegate(nullptr);
    if (!m_layoutName.empty())
        getApp()->getTextureManager()->unloadTextureSheet(
            (QMUtils::getResourcePath() + "/" + std::to_string(getId()) + "/" + m_layoutName).c_str());
}

// Has to run before the building is shown, and needs a record, which tells whether construction is
// still going on.
bool ConstructableBuilding::init()
{
    m_baseSprite = nullptr;
    update(!m_areaData->isUnderConstruction());
    return true;
}

void ConstructableBuilding::onEnter()
{
    AreaBase::onEnter();
    // onExit takes the delegate away, so a building that enters the scene again needs it back to
    // hear of finished animations.
    if (m_animations)
        m_animations->setDelegate(this);
    // Connected only while in the scene; onExit disconnects.
    getApp()->getEventCenter()->sigBuildingSkinChanged.connect(this, &ConstructableBuilding::onSkinChanged);
}

void ConstructableBuilding::onExit()
{
    getApp()->getEventCenter()->sigBuildingSkinChanged.disconnect(this);
    if (m_animations)
        m_animations->setDelegate(nullptr);
    AreaBase::onExit();
}

// The display

void ConstructableBuilding::update(bool complete)
{
    // Remembered for loadBuildingSkin, which redraws the same state, and for the animation that
    // follows a move.
    m_showsComplete = complete;
    m_nBuildingSkinId = GameUtil::getBuildingSkinId(std::to_string(getId()));
    bool isPicture = !m_completeImage.empty() && !m_constructionImage.empty();
    if (const StoreData* const skin =
            m_nBuildingSkinId >= 1 ? GlobalData::instance()->getStoreData(m_nBuildingSkinId) : nullptr)
    {
        const std::string kind = skin->getKind();
        // A skin's kind overrules the constructor: a building made with two pictures is drawn as a
        // layout while it wears a "loop" skin.
        isPicture = kind != "loop" && kind != "random" && kind != "flag";
    }
    if (m_baseSprite)
        m_baseSprite->removeFromParent(false);
    m_baseSprite = nullptr;
    if (m_layout)
        m_layout->removeFromParent();
    m_layout = nullptr;
    // Without this a building that changes from layout to picture would go on playing animations
    // on nodes already removed.
    m_animations = nullptr;

    if (isPicture)
        updateWithIcon(complete);
    else if (!m_layoutName.empty() || m_nBuildingSkinId >= 1)
        updateWithCcbi(complete);
    // The nodes are new and not yet mirrored, so one pass is right on every redraw. Picture and
    // layout are siblings and each needs its own.
    if (m_areaData->getFlipped() >= 1)
    {
        mirror(m_baseSprite);
        mirror(m_layout);
    }
    initBobbing();
}

void ConstructableBuilding::updateWithIcon(bool complete)
{
    const int folder = m_nBuildingSkinId >= 1 ? m_nBuildingSkinId : getId();
    const std::string id = std::to_string(folder);
    Zentik::CTextureManager* const textures = getApp()->getTextureManager();
    Sprite* picture = nullptr;
    // For folder 1234 this tries 1234.plist with frame 1234.png, then texture.plist with frame
    // 1234_1.png. The first sheet that exists ends the search, even if its frame turns out to be
    // unusable.
    for (const auto& [sheet, frame] :
         {std::pair(id + ".plist", id + ".png"), std::pair(std::string("texture.plist"), id + "_1.png")})
    {
        const std::string path = findFile(folder, sheet);
        if (path.empty())
            continue;
        textures->loadTextureSheet(path.c_str());
        picture = textures->spriteWithFrameNameSafe(frame.c_str());
        break;
    }
    // A picture no wider than 1 counts as missing. Only then do single files matter, and only
    // there do finished and unfinished differ, provided no skin is worn.
    if (!picture || picture->getContentSize().width <= 1)
    {
        const std::string& own = complete ? m_completeImage : m_constructionImage;
        const std::string path = findFile(folder, m_nBuildingSkinId >= 1 ? id + ".png" : own);
        picture = path.empty() ? nullptr : textures->spriteWithFileNameSafeToTexSet(path.c_str(), false);
    }
    // Without any file m_baseSprite stays null, and the building has no picture.
    if (!picture)
        return;
    m_baseSprite = picture;
    picture->setPosition(static_cast<float>(m_areaData->getOffsetX()), static_cast<float>(m_areaData->getOffsetY()));
    picture->setScale(Zentik::CGraphicsUtil::getScaleValueForSprite(picture));
    addChild(picture, pictureLevel);
}

void ConstructableBuilding::updateWithCcbi(bool complete)
{
    m_layout = loadCCBI();
    const Point place(static_cast<float>(m_areaData->getOffsetX()), static_cast<float>(m_areaData->getOffsetY()));
    if (m_layout)
    {
        const float density = engine::Director::instance()->getContentScaleFactor();
        if (density > 1)
            m_layout->setScale(density);
        m_layout->setPosition(place);
        addChild(m_layout);
    }
    if (!m_baseSprite)
    {
        // Nothing to see, but the building has a size by it.
        m_baseSprite = Sprite::create();
        m_baseSprite->setContentSize(m_layout ? m_layout->getContentSize() : engine::Size());
        m_baseSprite->setScale(m_layout ? m_layout->getScaleY() : 1);
        m_baseSprite->setPosition(place);
        addChild(m_baseSprite, pictureLevel);
    }
    // Comes last, since loadCCBI has to set m_animations first. Without a layout it does nothing.
    runAnimation(complete ? "idle" : "prepare");
}

// Returns the root without a parent; updateWithCcbi adds it. With skin 5678 the files are
// 5678/5678, without one they are the item's folder and m_layoutName.
Node* ConstructableBuilding::loadCCBI()
{
    if (m_layoutName.empty())
        return nullptr;
    const std::string skin = std::to_string(m_nBuildingSkinId);
    const std::string path =
        QMUtils::getResourcePath() + "/" +
        (m_nBuildingSkinId >= 1 ? skin + "/" + skin : std::to_string(getId()) + "/" + m_layoutName);
    getApp()->getTextureManager()->loadTextureSheet((path + ".plist").c_str());
    const MapObjectLayout layout = loadMapObjectLayout(path + ".ccbi", this);
    // A layout without animations is refused as a whole, so m_layout and m_animations are set
    // together or not at all.
    if (!layout.root || !layout.animations)
        return nullptr;
    m_animations = layout.animations;
    m_animations->setDelegate(this);
    return layout.root;
}

bool ConstructableBuilding::loadBuildingSkin()
{
    update(m_showsComplete);
    return true;
}

void ConstructableBuilding::onSkinChanged(const std::string& itemId, int)
{
    // The event reaches every connected building, so others' ids are passed over. Nothing is
    // redrawn here: the script gets the building and decides.
    if (std::atoi(itemId.c_str()) == getId())
        CLuaHelper::executeGlobalFunction("common/ui.lua", "ui_tryChangeBuildingSkin",
                                          {engine::LuaValue(this, "AreaBase"), "AreaBase", getId()});
}

// Animations

void ConstructableBuilding::runAnimation(const char* name)
{
    if (m_animations && GameUtil::containsTimeline(m_animations, name))
        m_animations->runAnimationsForSequenceNamed(name);
}

void ConstructableBuilding::completedAnimationSequenceNamed(const char* name)
{
    const std::string played = name; // the next animation may end this one's entry
    if (played == "upgrade")
        runAnimation("idle");
    else if (played == "move_down" && !m_showsComplete)
        runAnimation("prepare");
}

void ConstructableBuilding::beforeUnlock()
{
    runAnimation("upgrade");
}

void ConstructableBuilding::addMoveSelectionPopup(bool isNew, bool)
{
    // The base class is told false whatever the caller passed.
    AreaBase::addMoveSelectionPopup(isNew, false);
    getApp()->getAudioService()->playEffect("liftMachine.mp3");
    runAnimation("move_up");
}

void ConstructableBuilding::setObjectHighlight(bool highlight)
{
    AreaBase::setObjectHighlight(highlight);
    // Losing the highlight ends the lift begun with "move_up", and the completion callback carries
    // on from "move_down".
    if (!highlight)
        runAnimation("move_down");
}

void ConstructableBuilding::rotateObject()
{
    if (!m_areaData->getFlipable())
        return;
    // The layout is a member of this class that AreaBase doesn't know, so it is turned here. Later
    // redraws take the flip from the record.
    mirror(m_layout);
    AreaBase::rotateObject();
}

// Construction

int ConstructableBuilding::canUseMaterial(int itemId)
{
    // On a locked tile no material can be used, whatever the base class would allow.
    return isInLockedTile() ? 0 : AreaBase::canUseMaterial(itemId);
}

void ConstructableBuilding::useMaterial(int itemId, int count)
{
    // The material must be in the record before the check, or the last piece would not complete
    // the building.
    addMaterial(*m_areaData, itemId, count);
    checkIfComplete();
}

bool ConstructableBuilding::checkIfComplete()
{
    return finishConstruction(this);
}

void ConstructableBuilding::assembleIncompleteUI()
{
    // Shows the finished look without asking the record.
    update(true);
}

void ConstructableBuilding::openIncompleteUI()
{
    showMaterialPanel(this);
    if (GameMap* const map = mapOf(this))
        map->setLastTapedItem(this);
}

// Taps

bool ConstructableBuilding::isInScaledBoundingBox(const Point& point)
{
    return isOnMiddleOfPicture(*this, point);
}

bool ConstructableBuilding::isAreaBaseTouched(const Point& point)
{
    // Either test is enough, so a tap on the middle of the picture counts even where isTouched
    // refuses it.
    return isTouched(point) || isInScaledBoundingBox(point);
}

bool ConstructableBuilding::ccTouchBegan(engine::Touch* touch, engine::Event* event)
{
    if (!AreaBase::ccTouchBegan(touch, event))
        return false;
    touchMoved = false;
    mapOf(this)->setAreaBaseHandledTouch(true);
    return true;
}

void ConstructableBuilding::ccTouchMoved(engine::Touch*, engine::Event*)
{
    // One reported move is enough to make ccTouchEnded ignore the touch as a tap.
    touchMoved = true;
}

void ConstructableBuilding::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    if (touchMoved || !isAreaBaseTouched(touch))
        return;
    // The order matters: away from the player's own farm neither the map's last tapped item nor
    // the construction panel is reached.
    if (!GlobalData::instance()->isMyFarm())
        return onTappedInNeighbor();
    GameMap* const map = mapOf(this);
    map->setLastTapedItem(this);
    const int state = map->getState();
    // Outside the normal and seed states the map decides what a tap means, for finished and
    // unfinished buildings alike.
    if (state != GameMapState_normal && state != GameMapState_seed)
        return map->onMapObjSelected(this);
    if (!m_areaData->isUnderConstruction())
        return onTappedInHome();
    // The map is told to leave the seed state before the material panel opens.
    if (state == GameMapState_seed)
        getApp()->getEventCenter()->sigMapStateChanged(GameMapState_normal);
    openIncompleteUI();
}

void ConstructableBuilding::onTappedInNeighbor()
{
    showTextAnimation(Zentik::localized("neighbor_is_not_seed"), false, false);
}

void ConstructableBuilding::onTappedInHome()
{
    openUI();
}

void ConstructableBuilding::openUI()
{
    // A building without a feature, or with scripting switched off, stays silent too: the sound
    // comes after this check.
    if (!m_feature || !getApp()->getLuaService()->getEnabled())
        return;
    if (m_playsOpenSound)
        getApp()->getAudioService()->playEffect("panel_open.mp3");
    m_feature->launch(nullptr);
}
