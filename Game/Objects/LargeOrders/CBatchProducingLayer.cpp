/*
 * Shows the running batches in a drawer of the HUD, as a row of cells with one in focus. The
 * static functions are the way in for the controller and the farm; they look the drawer up in the
 * HUD and do nothing without it. Cells are rebuilt from the context's list of states, and the
 * focused one decides what the time label and the quick-finish button show. Questions to the
 * player go out through ask and come back in clickedButtonAtIndex, which leads on to the
 * controller, the level-up panel or the supplies. A timer lets the cells count down while batches
 * run.
 */
#include "Game/Objects/LargeOrders/CBatchProducingLayer.h"

#include "Engine/Base/Array.h"
#include "Engine/Input/Touches.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CLayoutManager.h"
#include "Game/Common/Audio/PlaySound.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Common/Util/TimeLeft.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Map/GameMapState.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/Shop/PayMethod.h"
#include "Game/Goods/Shop/Supplies.h"
#include "Game/Guides/CGuideService.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/LargeOrders/CBatchProducingCell.h"
#include "Game/Objects/LargeOrders/CBatchProducingController.h"
#include "Game/Objects/LargeOrders/CBatchProducingSetupLayer.h"
#include "Game/Objects/LargeOrders/CBatchProducingState.h"
#include "Game/Objects/Machines/MakerUI.h"
#include "Game/Objects/NewMachines/NewMachine.h"
#include "Game/Objects/Upgrade/CLevelupContext.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Animation/QMAnimation.h"
#include "Game/UI/Panel/SlideWindow.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Tip/TipUiUtils.h"

#include <algorithm>
#include <cmath>

using engine::Label;
using engine::Node;
using engine::Point;
using engine::Size;
using engine::Sprite;

namespace
{
// An odd number leaves one cell in the exact middle, with two on each side.
constexpr int visibleCells = 5;
constexpr engine::Color3B pressedColor{150, 150, 150};
constexpr engine::Color3B white{255, 255, 255};

CBatchProducingController* getController()
{
    return controllers()->getBatchProducingController();
}

CBatchProducingContext* getContext()
{
    return getController()->getContext();
}

const Zentik::CGraphicsContext* screen()
{
    return getApp()->getGraphicsContext();
}

CFontManager& fonts()
{
    return *CFontManager::shareFontManager();
}

std::string textWith(const char* key, int number)
{
    return getApp()->getLocalizationManager()->getStringWithInt(key, number);
}

void ask(int question, const std::string& text, QMAlertWindowDelegate* delegate, engine::Object* subject = nullptr)
{
    // The question comes back as the window's tag in clickedButtonAtIndex, and the subject as its
    // user object.
    QMAlertWindow::Show(question, text.c_str(), delegate, Zentik::localized("OK"), Zentik::localized("cancel"))
        ->setUserObject(subject);
}

bool canLevelup()
{
    return getContext()->getLevelupContext()->canLevelup();
}
}

// The one in the HUD

CBatchProducingLayer* CBatchProducingLayer::getInstance()
{
    const Node* const hud = hudOnScreen();
    return hud ? dynamic_cast<CBatchProducingLayer*>(hud->childByTag(HUDTag::batchProduction)) : nullptr;
}

CBatchProducingLayer* CBatchProducingLayer::create()
{
    return engine::make<CBatchProducingLayer>();
}

void CBatchProducingLayer::updateUIOnLevelup()
{
    CBatchProducingLayer* const list = getInstance();
    if (!list)
        return;
    // A higher level changes the second number of the label and the number of cells, so both are
    // renewed.
    list->updateCapacityLabel();
    list->reloadCell();
}

void CBatchProducingLayer::onBatchProducibleStored(CBatchProducingState* state)
{
    CBatchProducingLayer* const list = getInstance();
    CBatchProducingCell* const cell = list ? list->findCell(state) : nullptr;
    if (!cell)
        return;
    cell->machineMoveIntoWarehouse();
    // The controller has cleared the area base by now, so the button turns grey if this batch has
    // the focus.
    list->updateLightningBtn();
}

void CBatchProducingLayer::onBatchProducibleMovingOutFromWarehouse(CBatchProducingState* state)
{
    CBatchProducingLayer* const list = getInstance();
    CBatchProducingCell* const cell = list ? list->findCell(state) : nullptr;
    if (!cell)
        return;
    cell->machineMoveOutofWarehouse();
    list->updateLightningBtn();
}

void CBatchProducingLayer::showLevelupLayer()
{
    if (getInstance())
        getContext()->getLevelupContext()->showPanel();
}

/// In the farm's batch mode, or on a producer that works on a batch.
void CBatchProducingLayer::onBatchProducibleTapped(AreaBase* producer)
{
    CBatchProducingLayer* const list = getInstance();
    // A null producer fails both casts, so its area data is not touched below.
    const bool isProducer = dynamic_cast<MakerUI*>(producer) || dynamic_cast<NewMachine*>(producer);
    if (!list || !isProducer || producer->m_areaData->isUnderConstruction())
        return;
    // The reference holds the batch while collecting takes it off the list.
    const engine::Ref<CBatchProducingState> state(getContext()->getStateByArea(producer->m_areaData));
    if (state && state->isReadyForCollect())
    {
        // If collecting is refused, as with a laboratory barn that is too full, the batch keeps
        // its cell and the tap ends here.
        if (getController()->collectBatchProducing(state))
            list->removeState();
        return;
    }
    const int capacity = getContext()->getCapacity();
    // Only a producer without a batch needs a free place: with a capacity of 2 and two batches at
    // work, a third producer is turned away, while a tap on one of those two still leads to its
    // cell.
    const bool isFull = !state && getContext()->getStateList()->count() >= capacity;
    // The upgrade is offered while the level can still rise; after that the player just gets a
    // message.
    if (isFull && canLevelup())
        return ask(AskLevelup, textWith("batch_production_upgrade_tip", capacity), list);
    if (isFull)
        return CGameMapHelper::showTopTipMessage(Zentik::localized("batch_production_no_ticket"));
    if (!list->isShowing())
        getApp()->getEventCenter()->sigMapStateChanged(GameMapState_batchProducing);
    if (state)
        list->focusState(state);
    else
        list->openSetup(producer);
}

// Putting it together

CBatchProducingLayer::CBatchProducingLayer()
{
    setTag(HUDTag::batchProduction);
}

CBatchProducingLayer::~CBatchProducingLayer() = default;

bool CBatchProducingLayer::init()
{
    if (!engine::Layer::init())
        return false;
    getApp()->getTextureManager()->loadTextureSheet("soilstatusui.plist");
    m_root = getApp()->getLayoutManager()->loadCCBILayout("BatchProduction.ccbi", this);
    if (!m_root)
        return false;
    addChild(m_root);
    // Handle, list area and badge holder are used further on without a null check, so a layout
    // that lacks one of them must fail here. The buttons and the label frames may be missing.
    for (const int part : {ListFrame, ListArea, Handle, BadgeHolder})
        if (!getPart(part))
            return false;
    // The labels have to come before the list: filling the list updates the badge, which
    // initLabels makes.
    initMenu();
    initLabels();
    initPlace();
    initList();
    return true;
}

Node* CBatchProducingLayer::getPart(int tag) const
{
    return m_root->childByTag(tag);
}

Node* CBatchProducingLayer::getButton(int tag) const
{
    const Node* const menu = getPart(Buttons);
    return menu ? menu->childByTag(tag) : nullptr;
}

void CBatchProducingLayer::initMenu()
{
    for (const int tag : {Lightning, Levelup, Guide})
        if (auto* const button = dynamic_cast<engine::MenuItemSprite*>(getButton(tag)))
        {
            button->setTarget({this, &CBatchProducingLayer::menuCallBack});
            if (auto* const pressed = dynamic_cast<Sprite*>(button->getSelectedImage()))
                pressed->setColor(pressedColor);
        }
    // The button shows just while the level can rise; updateCapacityLabel hides it when that ends.
    if (Node* const levelup = getButton(Levelup))
        levelup->setVisible(canLevelup());
}

void CBatchProducingLayer::initLabels()
{
    constexpr engine::Color3B brown{137, 34, 17};
    // The text is a placeholder until initList calls updateCapacityLabel.
    if (Node* const frame = getPart(CapacityFrame))
        m_capacityLabel = addCaption(frame, "00/00", fonts().getStatNumberFont(10));
    Node* const levelup = getPart(LevelupFrame);
    if (levelup && canLevelup())
        addCaption(levelup, Zentik::localized("batch_production_upgrade"), fonts().getBodyTextFont(false));
    if (Node* const frame = getPart(TimeFrame))
    {
        CFontManager::fontConfig font = fonts().getTabTitleFont(13);
        font.color = brown;
        // The 25 hours only fill the label for a moment: updateTimeLabel replaces them at once,
        // with dashes as long as no cell has the focus.
        m_timeLabel = addCaption(frame, getTimeLeftText(25 * 3600), font);
        schedule({this, &CBatchProducingLayer::updateTimeLabel}, 1);
        updateTimeLabel();
    }

    Node* const holder = getPart(BadgeHolder);
    const Size& size = holder->getContentSize();
    m_badge = getApp()->getTextureManager()->spriteWithFrameNameSafe("red_small.png");
    m_badge->setPosition(0.9f * size.width, 0.5f * size.height);
    holder->addChild(m_badge);
    const CFontManager::fontConfig font = fonts().getStatNumberFont(9);
    m_badgeLabel = Label::create("", font.fontFile, static_cast<float>(font.size));
    m_badge->addChild(m_badgeLabel);
    // It stays hidden until updateIndicator has something to tell.
    m_badge->setVisible(false);
}

/// At rest only the handle looks into the screen.
void CBatchProducingLayer::initPlace()
{
    constexpr float besideMiddle = 45;
    constexpr float besideNotch = 87;
    constexpr float below = 12;
    Node* const handle = getPart(Handle);
    // The shift for a rounded screen comes before the rest place is worked out. As that place
    // subtracts the handle's position, the handle keeps its distance from the middle of the
    // screen, and the rest of the drawer moves right by the same amount.
    const float corner = 1.2f * static_cast<float>(screen()->getScreenRoundedRectangleOffset());
    for (Node* const node : {handle, getPart(BadgeHolder)})
        node->setPositionX(node->getPositionX() - corner);
    const float middle = engine::Director::instance()->getWindowSize().width / 2;
    const engine::Rect box = handle->getBoundingBox();
    // The drawer is lowered until the bottom of the handle lies a little under its old base line:
    // with the root at 0, the handle's lower edge at 200 and a scaled margin of 12, the y is -212.
    m_restPlace = {middle - handle->getPositionX() - screen()->adjustedScale(besideMiddle) + m_root->getPositionX(),
                   m_root->getPositionY() - box.origin.y - screen()->adjustedScale(below)};
    if (screen()->isIphoneX())
        m_restPlace.x -= screen()->adjustedScale(besideNotch);
    // One handle height lower, nothing of the handle is left in view: from -212 with a height of
    // 80 it goes to -292.
    m_hiddenPlace = m_restPlace - Point(0, box.size.height);
    m_root->setPosition(m_restPlace);
}

void CBatchProducingLayer::initList()
{
    Node* const area = getPart(ListArea);
    engine::ScrollView* const list = engine::ScrollView::create();
    list->setViewSize(area->getContentSize());
    list->setDirection(engine::ScrollDirection::Horizontal);
    list->setDelegate(this);
    area->addChild(list);
    // reloadCell and the functions it calls work on m_list, so it has to be set before them.
    m_list = list;
    reloadCell();
    updateCapacityLabel();
}

void CBatchProducingLayer::onEnter()
{
    engine::Layer::onEnter();
    // Touches and the level signal are taken up here and given back in onExit; the two must stay a
    // pair. A new player level can change whether the feature counts as new, which the badge
    // shows.
    startTouches(this, true);
    getApp()->getEventCenter()->sigLevelChanged.connect(this, &CBatchProducingLayer::updateIndicator);
}

void CBatchProducingLayer::onExit()
{
    stopTouches(this);
    getApp()->getEventCenter()->sigLevelChanged.disconnect(this);
    // Touches in progress are dropped, so none is carried over into the next onEnter.
    m_touches.clear();
    engine::Layer::onExit();
}

// The cells, one for each batch that may run

void CBatchProducingLayer::reloadCell()
{
    // This node hangs on the layer and not on the list, so clearing the list would leave it
    // behind.
    removeChildByTag(flyingProducerTag);
    m_list->removeAllChildren();
    m_cells.clear();
    // Without this, focusCell would try to take the focus from a cell that is no longer in the
    // list.
    m_focusedCell = nullptr;
    // The count of finished batches starts again with the new cells, and the badge is brought up
    // to date at once.
    getContext()->setCurrentFinished(0);
    updateIndicator();

    const Size view = m_list->getViewSize();
    const float width = view.width / visibleCells;
    const int capacity = getContext()->getCapacity();
    constexpr int room = visibleCells - 1; // so that each cell can be in the middle
    // With a view 500 wide a cell takes 100; a capacity of 2 makes the content 600 wide, which
    // lets the list glide by 100, just the step from the first cell to the last.
    m_list->setContentSize({width * static_cast<float>(capacity + room), view.height});
    addLine();
    for (int i = 0; i < capacity; ++i)
    {
        auto* const state = static_cast<CBatchProducingState*>(getContext()->getStateList()->objectAtIndex(i));
        auto* const cell = engine::autoreleased(new CBatchProducingCell(state, {width, view.height}));
        cell->setAnchorPoint({0.5f, 0});
        // The first cell stands half a view from the left edge: in a view of 500 the cells are at
        // 250, 350 and so on, and an offset of 0 has the first in the middle.
        cell->setPosition(width * (static_cast<float>(i) + 0.5f * visibleCells), 0);
        m_list->addChild(cell);
        m_cells.push_back(cell);
    }
    // The middle cell gets the focus, or the left one of the middle two: of 2 cells the first, of
    // 5 the third.
    if (!m_cells.empty())
        focusCell(m_cells[(m_cells.size() - 1) / 2]);
}

/// Behind the cells, and beyond both ends of the list.
void CBatchProducingLayer::addLine()
{
    constexpr float spacing = 0.8f;
    const Size view = m_list->getViewSize();
    const float end = m_list->getContentSize().width + view.width;
    float step = 0;
    for (float x = -view.width; x < end; x += step)
    {
        Sprite* const piece = getApp()->getTextureManager()->spriteWithFrameNameSafe("Batch_panel_line.png");
        piece->setPosition(x, view.height / 2);
        m_list->addChild(piece, -1);
        // The pieces overlap by a fifth, so one that is 50 wide puts the next 40 further on. The
        // lower bound of 1 lets the loop end even if the picture has no width.
        step = std::max(1.0f, spacing * piece->getContentSize().width);
    }
}

CBatchProducingCell* CBatchProducingLayer::findCell(const CBatchProducingState* state) const
{
    // States are compared by identity. A null state would match a cell that has none, so callers
    // must pass a real batch, as focusState makes sure.
    const auto found = std::find_if(m_cells.begin(), m_cells.end(),
                                    [state](const CBatchProducingCell* cell)
                                    { return cell && cell->getBatchProducingState() == state; });
    return found == m_cells.end() ? nullptr : found->get();
}

CBatchProducingState* CBatchProducingLayer::getFocusedState() const
{
    return m_focusedCell ? m_focusedCell->getBatchProducingState() : nullptr;
}

void CBatchProducingLayer::focusState(CBatchProducingState* state)
{
    if (CBatchProducingCell* const cell = state ? findCell(state) : nullptr)
        focusCell(cell);
}

void CBatchProducingLayer::focusCell(CBatchProducingCell* cell)
{
    // The cell must not be null. A cell that has the focus already only has its progress label
    // adjusted, but is still brought back to the middle.
    if (cell == m_focusedCell)
        cell->adjustProgressLabelVisibility(true);
    else
    {
        if (m_focusedCell)
            m_focusedCell->setCellFocused(false);
        m_focusedCell = cell;
        cell->setCellFocused(true);
    }
    // The offset places the cell in the middle of the view: 500 wide with a cell at 350 gives 250
    // - 350 = -100.
    m_list->setContentOffset({m_list->getViewSize().width / 2 - cell->getPositionX(), 0}, true);
    updateLightningBtn();
    updateTimeLabel();
}

void CBatchProducingLayer::scrollViewDidEndMoving(engine::ScrollView* view)
{
    if (m_cells.empty())
        return;
    const float offset = view->getContentOffset().x;
    const float width = view->getViewSize().width / visibleCells;
    const int last = static_cast<int>(m_cells.size()) - 1;
    // Undoes the sum in focusCell and rounds to the nearest cell: with cells 100 wide, an offset
    // of -60 gives 1 and one of -40 gives 0.
    const int nearest = static_cast<int>(std::floor(-offset / width + 0.5f));
    // The list can come to rest beyond its ends, where the number would lie outside the cells.
    focusCell(m_cells[static_cast<size_t>(std::clamp(nearest, 0, last))]);
}

void CBatchProducingLayer::batchProducingSchedule(bool on)
{
    // Taking the timer off first leaves at most one, however often this is called with true.
    unschedule({this, &CBatchProducingLayer::updateCells});
    if (on)
        schedule({this, &CBatchProducingLayer::updateCells}, 1);
}

void CBatchProducingLayer::updateCells(float)
{
    // The loop runs over a copy, so it stays valid if a cell's countdown leads to reloadCell,
    // which empties m_cells.
    const auto cells = m_cells;
    for (CBatchProducingCell* const cell : cells)
        if (cell)
            cell->batchProducingCountDown();
}

void CBatchProducingLayer::onBatchProducingStarted(CBatchProducingState* state)
{
    // The batch goes into the first empty cell; if there is none, the drawer stays as it is.
    const auto empty = std::find_if(m_cells.begin(), m_cells.end(),
                                    [](const CBatchProducingCell* cell) { return cell && cell->isCellEmpty(); });
    if (empty == m_cells.end())
        return;
    (*empty)->setBatchProducingState(state);
    updateCapacityLabel();
    disableAllUI();
    focusCell(*empty);
}

void CBatchProducingLayer::removeState()
{
    // The focused batch may be the one just collected, and reloadCell throws its cell away, so a
    // reference is held across the rebuild.
    const engine::Ref<CBatchProducingState> focused(getFocusedState());
    reloadCell();
    // A batch that still has a cell gets the focus back. For a collected one no cell is found, and
    // the middle cell that reloadCell chose keeps it.
    focusState(focused);
    updateCapacityLabel();
}

// What the drawer tells

void CBatchProducingLayer::updateLightningBtn()
{
    CBatchProducingState* const state = getFocusedState();
    // A batch whose producer is in the warehouse has no area base and cannot be sped up, just like
    // one that is ready.
    const bool isRunning = state && !state->isReadyForCollect() && state->getAreaBase();
    auto* const button = dynamic_cast<engine::MenuItemSprite*>(getButton(Lightning));
    if (!button)
        return;
    button->setEnabled(isRunning);
    GameUtil::menuItemSetGray(button, !isRunning);
}

void CBatchProducingLayer::updateIndicator(int)
{
    const int finished = getContext()->getCurrentFinished();
    CGuideService* const guide = CGuideService::instance();
    // The small badge without a number marks a feature that is unlocked but whose introduction is
    // still due; finished batches take precedence and show the big one with their number.
    const bool isNew = guide->isFeatureUnlocked(featureName) && guide->isFeatureNeedFTUE(featureName);
    Zentik::CTextureManager* const textures = getApp()->getTextureManager();
    m_badge->setDisplayFrame(
        textures->spriteWithFrameNameSafe(finished > 0 ? "red_big.png" : "red_small.png")->getDisplayFrame());
    m_badge->setVisible(finished > 0 || isNew);
    m_badgeLabel->setVisible(finished > 0);
    m_badgeLabel->setString(std::to_string(finished));
    // The size is read after the new frame is set, because the two pictures may differ and the
    // number has to sit in the middle of the current one.
    const Size& size = m_badge->getContentSize();
    m_badgeLabel->setPosition(size.width / 2, size.height / 2);
}

void CBatchProducingLayer::updateCapacityLabel()
{
    if (!m_capacityLabel)
        return;
    // One batch at work out of two reads "1/2".
    m_capacityLabel->setString(std::to_string(getContext()->getStateList()->count()) + "/" +
                               std::to_string(getContext()->getCapacity()));
    // The rest of the function is for the highest level: the upgrade parts go, and the label moves
    // to a place of its own.
    if (canLevelup())
        return;
    for (Node* const node : {getPart(LevelupFrame), getButton(Levelup)})
        if (node)
            node->setVisible(false);
    Node* const place = getPart(FullCapacityPlace);
    // The label moves once; later calls find it there already and only change its text.
    if (!place || m_capacityLabel->getParent() == place)
        return;
    // The reference keeps the label alive between leaving its old parent and joining the new one.
    const engine::Ref<Label> label(m_capacityLabel.get());
    label->removeFromParent();
    label->setPosition(place->getContentSize().width / 2, place->getContentSize().height / 2);
    label->setColor(white);
    place->addChild(label);
}

void CBatchProducingLayer::updateTimeLabel(float)
{
    const CBatchProducingState* const state = getFocusedState();
    // No batch in focus counts like one with no time left, and both show dashes.
    const int left = state ? state->getRemainingTime() : 0;
    if (m_timeLabel)
        m_timeLabel->setString(left > 0 ? getTimeLeftText(left) : "--");
}

void CBatchProducingLayer::disableAllUI()
{
    constexpr float pause = 0.7f;
    m_isEnabled = false;
    if (auto* const menu = dynamic_cast<engine::Menu*>(getPart(Buttons)))
        menu->setEnabled(false);
    // The pause ends by itself after 0.7 seconds; enableAllUI must undo both the flag and the
    // menu, or the drawer would stay blocked.
    scheduleOnce({this, &CBatchProducingLayer::enableAllUI}, pause);
}

void CBatchProducingLayer::enableAllUI(float)
{
    m_isEnabled = true;
    if (auto* const menu = dynamic_cast<engine::Menu*>(getPart(Buttons)))
        menu->setEnabled(true);
}

Point CBatchProducingLayer::getLevelupPosition()
{
    const Node* const button = getButton(Levelup);
    // Without the button the answer is the origin, not an error.
    return button ? button->convertToWorldSpaceAR({}) : Point();
}

void CBatchProducingLayer::openSetup(AreaBase* producer)
{
    // The local reference owns the panel until addChild; if init fails, the panel goes away with
    // it.
    const auto panel = engine::Ref<CBatchProducingSetupLayer>::adopt(new CBatchProducingSetupLayer(producer));
    if (panel->init())
        addChild(panel);
}

// Its buttons

void CBatchProducingLayer::menuCallBack(engine::Object* sender)
{
    switch (static_cast<const Node*>(sender)->getTag())
    {
    case Lightning:
        playSound("panel.mp3");
        return tryQuickFinishState();
    case Levelup:
        return tryLevelup();
    case Guide:
        playSound("button_click.mp3");
        showSlides("BatchProducingGuide.ccbi");
        return;
    default:
        return;
    }
}

void CBatchProducingLayer::tryLevelup()
{
    if (canLevelup())
        showLevelupLayer();
    else if (TipUiUtils* const tip = TipUiUtils::getTip(Zentik::localized("batch_production_no_ticket")))
        addChild(tip);
}

void CBatchProducingLayer::tryQuickFinishState()
{
    CBatchProducingState* const state = getFocusedState();
    if (!state || state->isReadyForCollect() || state->isMachineInWarehouse())
        return;
    // The price is remembered with the question, because the same amount must be paid and shown as
    // spent even if the cost has changed by the time of the answer.
    m_askedPrice = state->getQuickFinishOPCost();
    // Having just the price is enough: with 3 OP and a price of 3 the player is asked to confirm,
    // with 2 the question is whether to get more.
    if (GlobalData::instance()->getPlayerData()->getOP() >= m_askedPrice)
        ask(AskQuickFinish, textWith("batch_production_fast_produce", m_askedPrice), this, state);
    else
        ask(AskForOp, Zentik::localized("batch_production_op_not_enough"), this);
}

void CBatchProducingLayer::quickFinish(QMAlertWindow* window)
{
    // The list may have glided on to another batch since the question.
    auto* const state = dynamic_cast<CBatchProducingState*>(window->getUserObject());
    // The controller tests the batch and the OP once more, and it also refuses the null that the
    // cast gives for a window without a batch. After a refusal nothing is shown as spent.
    if (!getController()->quickFinishBatchProducing(state, m_askedPrice))
        return;
    const Node* const button = window->getOkButton();
    QMAnimation::showSpent(getSpentText({kPropertyOp, m_askedPrice}),
                           button ? button->convertToWorldSpaceAR({}) : Point());
    playSound("fast_production_sound_effect.mp3");
    // The cells would otherwise change only with the next tick of the timer, up to a second later.
    updateCells();
    updateTimeLabel();
}

void CBatchProducingLayer::clickedButtonAtIndex(int index, QMAlertWindow* window)
{
    const int question = window->getTag();
    // This question acts on the left button, the others on the OK button. The map goes back to its
    // normal state before the scene is switched.
    if (question == AskSwitchFarm && index == AlertButtonLeft)
    {
        getApp()->getEventCenter()->sigMapStateChanged(GameMapState_normal);
        controllers()->getSceneManager()->switchScene();
    }
    if (index != AlertButtonOk)
        return;
    // quickFinish needs the window for the batch it carries and for the place of its button; the
    // other answers depend on the question alone.
    if (question == AskQuickFinish)
        quickFinish(window);
    else if (question == AskForOp)
        showSupplies("operations");
    else if (question == AskLevelup)
        showLevelupLayer();
}
