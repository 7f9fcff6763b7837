/*
 * Shows a plug-in part on the farm and switches its picture between two crops of one layout.
 * initView loads the layout, collects its named areas on the way and ends with only the main part
 * in view. Going onto a base brings up the whole layout, and leaving the base crops it again.
 * Lifting plays "move_up"; landing on a base or giving up a move plays "move_down". The touch
 * methods share touchMoved, which tells a tap from a drag.
 */
#include "Game/Objects/NewMachines/NewMachinePlugIn.h"

#include "Engine/Render/Sprite.h"
#include "Framework/Graphics/CGraphicsUtil.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Machines/AutomationManager.h"
#include "Game/Objects/MapObjectLayout.h"
#include "Game/Objects/MapOf.h"
#include "Game/Objects/NewMachines/NewMachine.h"
#include "Game/Progress/Skills/SkillManager.h"
#include "Game/Session/Application/GameApplication.h"

#include <string_view>

using engine::Node;
using engine::Point;
using engine::Size;

NewMachinePlugIn::NewMachinePlugIn(AreaData* record) : AreaBase(record) {}

NewMachinePlugIn::~NewMachinePlugIn() = default;

// The picture

bool NewMachinePlugIn::initView()
{
    // A flipped part is mirrored by a negative x scale, and its x offset has to change sign with
    // it: an offset of 30 becomes -30.
    const float side = m_areaData->getFlipped() == 1 ? -1.f : 1.f;
    const float density = Zentik::CGraphicsUtil::getScaleValueForSprite();
    m_baseSprite = engine::Sprite::create();
    m_baseSprite->setScaleX(side * density);
    m_baseSprite->setScaleY(density);
    m_baseSprite->setPosition(side * static_cast<float>(m_areaData->getOffsetX()),
                              static_cast<float>(m_areaData->getOffsetY()));
    addChild(m_baseSprite);

    Zentik::CTextureManager* const textures = getApp()->getTextureManager();
    // Shared sheets that are not found are skipped one by one, so a missing one does not stop the
    // others.
    for (const char* const sheet :
         {"reclaim.plist", "animal_share/animalsFX.plist", "decorations_fx/decorations_fx.plist"})
        if (const std::string path = QMUtils::getAvailableResourcePath(sheet); !path.empty())
            textures->loadTextureSheet(path.c_str());
    const std::string id = std::to_string(getId());
    // Folder and file both carry the id: for id 1234 the path ends in "1234/1234", and the sheet
    // and the layout differ only in their endings.
    const std::string path = QMUtils::getDocumentResourcePath(false, getId()) + "/" + id + "/" + id;
    textures->loadTextureSheet((path + ".plist").c_str());
    // The reader calls onAssignCCBMemberVariable during this call, so displayNormalView, which
    // needs the named areas, can only run after it.
    const MapObjectLayout layout = loadMapObjectLayout(path + ".ccbi", this);
    if (layout.root && layout.animations)
    {
        m_animations = layout.animations;
        m_layout = layout.root;
        const Size& size = layout.root->getContentSize();
        layout.root->setPosition(size.width / 2, size.height / 2);
        m_baseSprite->setContentSize(size);
        m_baseSprite->addChild(layout.root);
        displayNormalView();
        play("idle");
    }
    // Reached without a layout as well. The part then has an empty base sprite, m_animations stays
    // null and play does nothing, but the answer is still true.
    initBobbing();
    return true;
}

/// All named areas can be found later. The reader goes on as if nobody had taken them.
bool NewMachinePlugIn::onAssignCCBMemberVariable(engine::Object* target, const char* name, Node* node)
{
    // Matches "area" anywhere in the name, and only for variables meant for this object. If a name
    // comes twice, the later node replaces the earlier one.
    if (target == this && std::string_view(name).find("area") != std::string_view::npos)
        m_namedChildNodes[name] = node;
    return false;
}

void NewMachinePlugIn::play(const char* sequence)
{
    // Layouts may lack a sequence; asking for one that is not there leaves the current animation
    // running.
    if (m_animations && GameUtil::containsTimeline(m_animations, sequence))
        m_animations->runAnimationsForSequenceNamed(sequence);
}

Node* NewMachinePlugIn::getMainPart()
{
    return getChildNode("areaNormal");
}

void NewMachinePlugIn::showOutputPart(bool shown)
{
    if (Node* const part = getChildNode("areaOutput"))
        part->setVisible(shown);
}

void NewMachinePlugIn::displayNormalView()
{
    // The output part is hidden before the checks, so it goes away even where the layout has no
    // "areaNormal".
    showOutputPart(false);
    const Node* const part = getMainPart();
    if (!m_baseSprite || !m_layout || !part)
        return;
    const Size& size = part->getContentSize();
    const Size& whole = m_layout->getContentSize();
    const Point half(size.width / 2, size.height / 2);
    // Position less anchor gives the lower left corner of the part, and half the size more gives
    // its middle, whatever its anchor is.
    const Point middle = part->getPosition() - part->getAnchorPointInPoints() + half;
    m_baseSprite->setContentSize(size);
    // Shifts the layout until the middle of the main part lies on the middle of the base sprite.
    // With a part of 100x80 whose middle is at (150, 60) in a layout of 400x200, the position
    // becomes (50, 40) + (200, 100) - (150, 60) = (100, 80). This counts on a layout anchored at
    // its middle.
    m_layout->setPosition(half + Point(whole.width / 2, whole.height / 2) - middle);
}

void NewMachinePlugIn::displayWholeView()
{
    showOutputPart(true);
    if (!m_baseSprite || !m_layout)
        return;
    // Gives back the size and position that initView set, which undoes the shift of
    // displayNormalView.
    const Size& size = m_layout->getContentSize();
    m_baseSprite->setContentSize(size);
    m_layout->setPosition(size.width / 2, size.height / 2);
}

// On a base

void NewMachinePlugIn::updatePlugInWithMachine(NewMachine* machine, bool attached)
{
    // Leaving clears the machine whichever one is passed. Coming sets it only while this part is
    // itself on a base; otherwise the call changes nothing.
    if (!attached)
        m_machine = nullptr;
    else if (isObjectAttached())
        m_machine = machine;
}

void NewMachinePlugIn::objectWillAttach()
{
    AreaBase::objectWillAttach();
    displayWholeView();
}

void NewMachinePlugIn::objectAttached(AreaBase* base)
{
    AreaBase::objectAttached(base);
    play("move_down");
}

void NewMachinePlugIn::objectDetached()
{
    displayNormalView();
    AreaBase::objectDetached();
}

// On the map

void NewMachinePlugIn::onEnter()
{
    AreaBase::onEnter();
    // The manager points to this object only between onEnter and onExit, so it does not call a
    // part that has left the scene.
    if (m_animations)
        m_animations->setDelegate(this);
}

void NewMachinePlugIn::onExit()
{
    if (m_animations)
        m_animations->setDelegate(nullptr);
    AreaBase::onExit();
}

void NewMachinePlugIn::addMoveSelectionPopup(bool isNew, bool isPlacing)
{
    AreaBase::addMoveSelectionPopup(isNew, isPlacing);
    play("move_up");
}

void NewMachinePlugIn::setObjectHighlight(bool highlight)
{
    const GameMap* const map = mapOf(this);
    // Only a part picked up for a move has to come down. The state is read before the base class
    // handles the change, and nothing is played in map edit or while a skill runs.
    if (!highlight && isSelectedForMove && map && map->getState() != GameMapState_mapEdit &&
        !SkillManager::sharedInstance()->isRunningSkill())
        play("move_down");
    AreaBase::setObjectHighlight(highlight);
}

bool NewMachinePlugIn::ccTouchBegan(engine::Touch* touch, engine::Event* event)
{
    GameMap* const map = mapOf(this);
    // The base class is asked first, so it sees the touch even when a batch action or the
    // automation panel makes this method refuse it.
    if (!AreaBase::ccTouchBegan(touch, event) || !map || map->isBatchActionEnabled() ||
        AutomationManager::instance()->isAutomationPanelVisible())
        return false;
    touchMoved = false;
    map->setAreaBaseHandledTouch(true);
    return true;
}

void NewMachinePlugIn::ccTouchMoved(engine::Touch* touch, engine::Event* event)
{
    // A single move event is enough to turn the tap into a drag, and ccTouchEnded then selects
    // nothing.
    touchMoved = true;
    AreaBase::ccTouchMoved(touch, event);
}

void NewMachinePlugIn::ccTouchEnded(engine::Touch* touch, engine::Event* event)
{
    // Holds a reference to the end of the method, because selecting the part may lead to its
    // removal while the base class call below still needs it.
    const engine::Ref<NewMachinePlugIn> self(this);
    GameMap* const map = mapOf(this);
    if (map && !touchMoved)
    {
        map->onMapObjSelected(this);
        if (map->getState() == GameMapState_normal)
            showTextAnimation(m_areaData->getName().c_str(), false, false);
    }
    AreaBase::ccTouchEnded(touch, event);
}
