/*
 * Builds one row of the bonus list and turns touches on it into a choice. The row takes its bonus
 * by index from the activity context whenever it needs it, and keeps no pointer to it. A touch
 * that begins inside lights the row; moving off it or scrolling the list puts it out, and lifting
 * the finger on it selects it and tells the panel, which then unselects the other rows. The icon
 * is shown from a local path first and again when a matching download is announced.
 */
#include "Game/Daily/Activities/CBonusIntroductionCell.h"

#include "Engine/Input/Touch.h"
#include "Engine/Input/Touches.h"
#include "Engine/Render/NineSliceSprite.h"
#include "Engine/Scroll/ScrollView.h"
#include "Engine/Text/Label.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Daily/Activities/BonusPicture.h"
#include "Game/Daily/Activities/CActivityContext.h"
#include "Game/Daily/Activities/CBonusIntroductionLayer.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Panel/ContainsTouch.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Widget/Pieces.h"

namespace
{
constexpr engine::Color3B plainColor{155, 75, 15};
constexpr engine::Color3B chosenColor{255, 255, 255};

const FreeBonus* getBonus(int index)
{
    return controllers()->getActivityContext()->getFreeBonusEvent(index);
}
}

CBonusIntroductionCell::CBonusIntroductionCell(CBonusIntroductionLayer* panel, engine::ScrollView* list, int index)
    : m_panel(panel), m_list(list), m_index(index)
{
}

bool CBonusIntroductionCell::init()
{
    enum Level
    {
        Background = 0,
        Highlight = 1,
        Title = 3
    };
    constexpr float part = 0.96f;
    constexpr float titleWidth = 0.64f;
    const FreeBonus* const bonus = getBonus(m_index);
    // Fails when the index has no bonus, and the panel then leaves this row out of the list.
    if (!Node::init() || !bonus)
        return false;
    // The size must be set before init, since the frames, the icon and the title are all measured
    // from it.
    const engine::Size& size = getContentSize();
    const engine::Point middle(size.width / 2, size.height / 2);
    const auto add = [&](const char* frame, Level level)
    {
        auto* const field = makeNineSlice(frame);
        field->setPreferredSize({part * size.width, part * size.height});
        field->setPosition(middle);
        addChild(field, level);
        return field;
    };
    add("do_panel_calendar1.png", Background);
    m_highlight = add("do_panel_gift1.png", Highlight);
    m_highlight->setVisible(false);

    getApp()->getEventCenter()->imageResourceDownloaded.connect(this, &CBonusIntroductionCell::internetImageReady);
    loadIcon(controllers()->getActivityContext()->getActivityPicPath(bonus->smallImage.c_str()));
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getDialogTitleFont();
    // The title may take 0.64 of the frame's width: for a row 500 wide that is 0.64 * 0.96 * 500 =
    // 307.2.
    m_title =
        addCaption(this, bonus->name, {font.fontFile, font.size, plainColor}, middle, titleWidth * part * size.width);
    if (m_title)
        m_title->setZOrder(Title);
    return true;
}

void CBonusIntroductionCell::loadIcon(const std::string& path)
{
    // Lies between the highlight at 1 and the title at 3, so lighting the row doesn't cover the
    // icon.
    constexpr int level = 2;
    const engine::Size& size = getContentSize();
    showBonusPicture(this, path, {0.11f * size.width, size.height / 2}, {0.16f * size.width, 0.86f * size.height},
                     level);
}

void CBonusIntroductionCell::internetImageReady(const char* path, const char* name, const char*)
{
    const FreeBonus* const bonus = getBonus(m_index);
    // An empty image name would be found in any string, so without this check every download would
    // count as this row's icon.
    if (!bonus || bonus->smallImage.empty() || std::string_view(name).find(bonus->smallImage) == std::string_view::npos)
        return;
    // One matching picture is enough, so the row stops listening before it shows it.
    getApp()->getEventCenter()->imageResourceDownloaded.disconnect(this);
    loadIcon(path);
}

// Choosing

void CBonusIntroductionCell::selectCell()
{
    // Set before the panel is told. The panel unselects only rows with another index, so this one
    // stays lit.
    m_isSelected = true;
    highlightCell(true);
    m_panel->cellSelect(m_index);
}

void CBonusIntroductionCell::unselectCell()
{
    // Must be cleared first, because highlightCell keeps a selected row lit even when asked to
    // turn it off.
    m_isSelected = false;
    highlightCell(false);
}

void CBonusIntroductionCell::highlightCell(bool on)
{
    // Turning the light off also cancels the touch in progress. Only highlightCell(true) clears
    // this, so a finger that slides off and comes back doesn't choose the row.
    m_isCancelled = !on;
    const bool isShown = on || m_isSelected;
    m_highlight->setVisible(isShown);
    if (m_title)
        setLetterColor(*m_title, isShown ? chosenColor : plainColor);
}

void CBonusIntroductionCell::onEnter()
{
    Node::onEnter();
    startTouches(this, false);
}

void CBonusIntroductionCell::onExit()
{
    stopTouches(this);
    Node::onExit();
}

bool CBonusIntroductionCell::isInside(engine::Touch* touch) const
{
    // A row scrolled out of sight still has its highlight box, so the touch must also fall within
    // the list's visible area.
    return containsTouchLocation(touch, m_highlight) && m_list->getViewRect().contains(touch->getLocation());
}

bool CBonusIntroductionCell::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    // A selected row refuses the touch, so choosing it again doesn't reload the panel's picture.
    if (m_isSelected || !isInside(touch))
        return false;
    highlightCell(true);
    return true;
}

void CBonusIntroductionCell::ccTouchMoved(engine::Touch* touch, engine::Event*)
{
    if (!m_isCancelled && (!isInside(touch) || m_list->isScrollYMoved()))
        highlightCell(false);
}

void CBonusIntroductionCell::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    if (m_isCancelled)
        return;
    if (containsTouchLocation(touch, m_highlight))
        selectCell();
    else
        highlightCell(false);
}

void CBonusIntroductionCell::ccTouchCancelled(engine::Touch*, engine::Event*)
{
    highlightCell(false);
}
