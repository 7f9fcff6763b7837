/*
 * Runs the panel that lists the free bonuses, shows the large picture of the chosen one and starts
 * it on request. Loading the layout fills m_nodes, from which the menu and the list are then
 * built. A row's selectCell leads to cellSelect, which records the index, reloads the picture,
 * unselects the other rows and shows or hides the start button. Closing goes in two steps: the
 * "finish" animation is started, and its end removes the panel through the game scene.
 */
#include "Game/Daily/Activities/CBonusIntroductionLayer.h"

#include "Engine/Base/Array.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Scroll/ScrollView.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Daily/Activities/BonusPicture.h"
#include "Game/Daily/Activities/CActivityContext.h"
#include "Game/Daily/Activities/CBonusIntroductionCell.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Panel/PanelLayout.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/CFontManager.h"

#include <algorithm>

namespace
{
enum Button
{
    Close = 1,
    Start = 2
};

CActivityContext* activities()
{
    return controllers()->getActivityContext();
}
}

CBonusIntroductionLayer::CBonusIntroductionLayer() : CBaseLayer("CBonusIntroductionLayer") {}

CBonusIntroductionLayer::~CBonusIntroductionLayer()
{
    unloadTextureSheet("order");
    unloadTextureSheet("ExpandUI");
}

bool CBonusIntroductionLayer::init()
{
    if (!CBaseLayer::init())
        return false;
    setMask(MaskLayer::create());
    addChild(getMask(), -1);
    // Has to come before initMenu and initIconView, which look up the nodes that the layout hands
    // to onAssignCCBMemberVariable.
    if (!addPanelLayout(*this, "activityPanel1.ccbi", m_animations))
        return false;
    loadTextureSheet("order.plist");
    initMenu();
    initIconView();
    return true;
}

bool CBonusIntroductionLayer::onAssignCCBMemberVariable(engine::Object*, const char* name, engine::Node* node)
{
    return m_nodes.assign(name, node);
}

engine::MenuHandler CBonusIntroductionLayer::onResolveCCBCCMenuItemSelector(engine::Object*, const char*)
{
    // The selector's name is ignored: every menu item gets the same handler, which tells them
    // apart by tag.
    return {this, &CBonusIntroductionLayer::menuCallback};
}

void CBonusIntroductionLayer::initIconView()
{
    constexpr float cellsInView = 6.3f;
    engine::Node* const area = m_nodes.get("scrollNode");
    const int count = activities()->getFreeBonusEventCount();
    if (!area)
        return;
    const engine::Size view = area->getContentSize();
    engine::ScrollView* const list = engine::ScrollView::create();
    list->setViewSize(view);
    list->setDirection(engine::ScrollDirection::Vertical);
    area->addChild(list);
    m_list = list;

    const engine::Size cellSize(view.width, view.height / cellsInView);
    // With a view 630 high a row is 630 / 6.3 = 100 high. Ten rows make the content 1000 high;
    // three would need 300, so it stays at 630 and the rows still start at the top.
    const float height = std::max(view.height, cellSize.height * static_cast<float>(count));
    list->setContentSize({view.width, height});
    CBonusIntroductionCell* first = nullptr;
    for (int i = 0; i < count; ++i)
    {
        auto* const cell = engine::autoreleased(new CBonusIntroductionCell(this, list, i));
        cell->setContentSize(cellSize);
        // A row without a bonus is skipped, but its place stays empty because positions follow i.
        if (!cell->init())
            continue;
        // Positions count upwards from the bottom: with a height of 1000 and rows of 100, row 0
        // lies at 900 and row 9 at 0.
        cell->setPosition(0, height - cellSize.height * static_cast<float>(i + 1));
        list->addChild(cell);
        if (!first)
            first = cell;
    }
    // Done after the loop and after m_list is set, since the call comes back to cellSelect, which
    // walks the list's rows.
    if (first)
        first->selectCell();
    // Moves the content down as far as it goes, so that the first rows are in view.
    list->setContentOffset(list->getMinContainerOffset());
}

void CBonusIntroductionLayer::initMenu()
{
    constexpr int fontSize = 13;
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(fontSize);
    if (auto* const start = m_nodes.get<engine::MenuItemSprite>("attendBtn"))
        menuItemAddFontAndSelected("freebonus_button", font.fontFile, font.size, start, true, true);
}

void CBonusIntroductionLayer::onEnter()
{
    CBaseLayer::onEnter();
    getApp()->getEventCenter()->imageResourceDownloaded.connect(this, &CBonusIntroductionLayer::internetImageReady);
    // Set before "start" runs and cleared in onExit, so the manager reports to the panel only
    // between the two.
    m_animations->setDelegate(this);
    m_animations->runAnimationsForSequenceNamed("start");
}

void CBonusIntroductionLayer::onExit()
{
    m_animations->setDelegate(nullptr);
    getApp()->getEventCenter()->imageResourceDownloaded.disconnect(this);
    CBaseLayer::onExit();
}

// Buttons

void CBonusIntroductionLayer::menuCallback(engine::Object* sender)
{
    const auto* const button = dynamic_cast<engine::Node*>(sender);
    if (!button || m_isClosing)
        return;
    playClick();
    const int tag = button->getTag();
    if (tag != Close && tag != Start)
        return;
    // Closing may release the panel, and m_selected is still read afterwards, so this reference
    // keeps it alive until the method returns.
    const engine::Ref<CBonusIntroductionLayer> keep(this);
    onMenuItemClose(sender);
    if (tag == Start)
        activities()->startFreeBonusEvent(m_selected);
}

void CBonusIntroductionLayer::onMenuItemClose(engine::Object*)
{
    // The first call sets the flag and goes on; later ones find it set and return, so the mask and
    // "finish" are triggered once.
    if (std::exchange(m_isClosing, true))
        return;
    getMask()->willClose();
    m_animations->runAnimationsForSequenceNamed("finish");
}

void CBonusIntroductionLayer::completedAnimationSequenceNamed(const char* name)
{
    // The end of "start" is reported here too and must not close the panel.
    if (std::string_view(name) == "finish")
        close();
}

void CBonusIntroductionLayer::close()
{
    GameScene::sharedInstance()->closeBonusIntroductionLayer();
}

// The chosen bonus

void CBonusIntroductionLayer::cellSelect(int index)
{
    // Stored first, because reloadImage takes the bonus from m_selected.
    m_selected = index;
    reloadImage();
    if (m_list)
        for (engine::Object* const node : *m_list->getContainer()->getChildren())
            if (auto* const cell = dynamic_cast<CBonusIntroductionCell*>(node); cell && cell->getIndex() != index)
                cell->unselectCell();
    const FreeBonus* const bonus = activities()->getFreeBonusEvent(index);
    engine::Node* const start = m_nodes.get("attendBtn");
    // A bonus of type FreeBonusTypeNone can be looked at but not started, so its button is hidden.
    if (bonus && start)
        start->setVisible(bonus->type != FreeBonusTypeNone);
}

void CBonusIntroductionLayer::reloadImage()
{
    engine::Node* const area = m_nodes.get("picNode");
    if (!area)
        return;
    // loadImage only adds to the area, so the previous bonus's picture has to go first.
    area->removeAllChildren();
    if (const FreeBonus* const bonus = activities()->getFreeBonusEvent(m_selected))
        loadImage(activities()->getActivityPicPath(bonus->bigImage.c_str()));
}

void CBonusIntroductionLayer::loadImage(const std::string& path)
{
    // Used without a check: both callers make sure that picNode exists.
    engine::Node* const area = m_nodes.get("picNode");
    const engine::Size& size = area->getContentSize();
    showBonusPicture(area, path, {size.width / 2, size.height / 2}, size, 0);
}

void CBonusIntroductionLayer::internetImageReady(const char* path, const char* name, const char*)
{
    // Compares with the bonus chosen now, so a picture arriving late for an earlier choice is
    // ignored. The panel stays connected after a match, as the choice can still change.
    const FreeBonus* const bonus = activities()->getFreeBonusEvent(m_selected);
    if (m_nodes.get("picNode") && bonus && !bonus->bigImage.empty() &&
        std::string_view(name).find(bonus->bigImage) != std::string_view::npos)
        loadImage(path);
}
