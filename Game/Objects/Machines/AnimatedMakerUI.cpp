/*
 * Draws a producer from an animated layout in the item's own folder. createNeighborMakerUI() loads
 * and places the layout and lays a blank sprite over it for touches; createMakerUI() does the same
 * and then renews the timeline. Later events play named sequences of the layout or mirror it.
 * Until a layout has been loaded, play() does nothing, so those events are harmless before that.
 */
#include "Game/Objects/Machines/AnimatedMakerUI.h"

#include "Engine/Layout/AnimationManager.h"
#include "Engine/Render/Sprite.h"
#include "Framework/Graphics/CGraphicsUtil.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/UI/CLayoutManager.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/MapOf.h"
#include "Game/Session/Application/GameApplication.h"

namespace
{
/// The item's layout or sheet.
std::string fileOf(int itemId, const char* ending)
{
    // The id is both folder and file name: item 1234 with ".plist" gives "1234/1234.plist" below
    // the item's resource path.
    const std::string id = std::to_string(itemId);
    return QMUtils::getDocumentResourcePath(false, itemId) + "/" + id + "/" + id + ending;
}
}

AnimatedMakerUI::AnimatedMakerUI(AreaData* record, const engine::Size& touchedSize)
    : MakerUI(record), m_touchedSize(touchedSize)
{
}

AnimatedMakerUI::~AnimatedMakerUI() = default;

bool AnimatedMakerUI::hasLayout(int itemId)
{
    return QMUtils::fileExistsAtPath(fileOf(itemId, ".ccbi"));
}

void AnimatedMakerUI::createMakerUI()
{
    createNeighborMakerUI();
    renewTimeline();
}

void AnimatedMakerUI::createNeighborMakerUI()
{
    constexpr int level = 10;
    Zentik::CTextureManager* const textures = getApp()->getTextureManager();
    // The sheets come before the layout, whose sprites look up their frames while it is being
    // loaded.
    textures->loadTextureSheetToTexSet(fileOf(getId(), ".plist").c_str());
    textures->loadTextureSheet(QMUtils::getAvailableResourcePath("reclaim.plist").c_str());
    engine::AnimationManager* animations = nullptr;
    engine::Node* const layout =
        getApp()->getLayoutManager()->loadCCBILayoutFromCache(fileOf(getId(), ".ccbi").c_str(), this, &animations);
    // Leaves before anything is replaced, so an earlier layout stays in use when loading fails.
    if (!layout || !animations)
        return;
    // On a repeated call the old layout must go, or two would be drawn on top of each other.
    if (m_layout)
        m_layout->removeFromParent();
    m_layout = layout;
    m_layoutAnimations = animations;

    // A flipped object mirrors both place and picture: an offset of 12 becomes -12 and a scale of
    // 0.5 becomes -0.5 across, while the height stays.
    const float side = m_areaData->getFlipped() > 0 ? -1.f : 1.f;
    const engine::Point place(side * static_cast<float>(m_areaData->getOffsetX()),
                              static_cast<float>(m_areaData->getOffsetY()));
    const float scale = Zentik::CGraphicsUtil::getScaleValueForSprite();
    layout->setScaleX(side * scale);
    layout->setScaleY(scale);
    layout->setPosition(place);
    addChild(layout, level);

    // Nothing but a place for touches, and for what stands on the house.
    engine::Sprite* const area = textures->spriteWithFileNameSafe("blank.png");
    showPicture(area, level);
    // The sprite's scale applies to its content size, so it is divided out first: 100 wide at a
    // scale of 0.5 needs a content width of 200.
    area->setContentSize(m_touchedSize / area->getScaleY());
    area->setPosition(place);
}

void AnimatedMakerUI::play(const char* sequence)
{
    if (m_layoutAnimations)
        m_layoutAnimations->runAnimationsForSequenceNamed(sequence);
}

void AnimatedMakerUI::addMoveSelectionPopup(bool isNew, bool isPlacing)
{
    // Calls AreaBase directly, so a version in MakerUI would be passed over.
    AreaBase::addMoveSelectionPopup(isNew, isPlacing);
    playMoveUpAnimation();
}

void AnimatedMakerUI::setObjectHighlight(bool highlight)
{
    if (!highlight && isPutDownByPlayer(this))
        playMoveDownAnimation();
    AreaBase::setObjectHighlight(highlight);
}

void AnimatedMakerUI::rotateObject()
{
    if (m_layout && m_areaData->getFlipable())
    {
        // Mirrors from the present state, so a second turn brings the layout back to where it was.
        m_layout->setScaleX(-m_layout->getScaleX());
        m_layout->setPositionX(-m_layout->getPositionX());
    }
    AreaBase::rotateObject();
}
