/*
 * Shows a machine's products as a horizontal strip and makes the one that stops in the middle
 * frame the machine's choice. Three kinds of index are in use: the cell in the strip, which counts
 * blanks at the ends, the place among the offered products, and the place among all products,
 * which the controller uses. Scrolling clears the frame; when it ends, the nearest cell is centred
 * and its name, stock, lock and offer are updated. A timer watches limited offers and closes the
 * panel when one starts or ends. Opening moves the camera to the machine, and closing moves it
 * back.
 */
#include "Game/Objects/Machines/MachineProductSelector.h"

#include "Engine/Input/Touches.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Framework/UI/CLayoutManager.h"
#include "Framework/UI/CUIContext.h"
#include "Framework/UI/MList/MObjectUtils.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/StoreData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Common/Util/NumberOf.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/MoveCamera.h"
#include "Game/Goods/Barn/BarnController.h"
#include "Game/Goods/LabBarn/LabBarnController.h"
#include "Game/Objects/Machines/IMachineProductSelectorController.h"
#include "Game/Objects/Machines/LimitedProducts.h"
#include "Game/Objects/Machines/MachineProductSelectorCell.h"
#include "Game/Objects/Machines/MachineProductSelectorMastery.h"
#include "Game/Objects/Machines/MachineProductSelectorTip.h"
#include "Game/Objects/Machines/SelectorTimeline.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Panel/ContainsTouch.h"
#include "Game/UI/Panel/LayoutMembers.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Widget/Pieces.h"

#include <algorithm>
#include <string_view>

using engine::Label;
using engine::Node;
using engine::Point;
using engine::Size;
using engine::Sprite;

namespace
{
// Tags for childByTag. TagTip belongs to the panel, TagBadge to the frame and TagLeftTime to the
// badge.
enum Tag
{
    TagMachineName = 1,
    TagTip = 100,
    TagBadge = 10086,
    TagLeftTime = 10087
};
constexpr int cellsInSight = 5;
// With five cells in sight the middle one is the third, so two blanks at each end let the first
// and the last product reach it. Seven products make eleven cells.
constexpr int blankCells = 4;
constexpr float cameraSeconds = 0.5f;

const Zentik::CGraphicsContext& graphics()
{
    return *getApp()->getGraphicsContext();
}

CFontManager* fonts()
{
    return CFontManager::shareFontManager();
}

int fit(const std::string& text, float width, const CFontManager::fontConfig& font)
{
    return getApp()->getUIContext()->autofitString(text.c_str(), width, font.fontFile, font.size);
}
}

MachineProductSelector* MachineProductSelector::create(IMachineProductSelectorController* controller)
{
    auto* const panel = new MachineProductSelector(controller);
    return engine::autoreleased(panel, panel->init());
}

MachineProductSelector::MachineProductSelector(IMachineProductSelectorController* controller) : m_controller(controller)
{
}

MachineProductSelector::~MachineProductSelector() = default;

bool MachineProductSelector::init()
{
    // The order matters: loading the layout fills the member nodes that the later steps use, and
    // the strip comes last because it already updates the product's name. The first step that
    // fails ends the chain.
    return CBaseLayer::init() && addCCBI() && addMachineName() && addMachineMastery() && initMenuItems() &&
           initTableView();
}

bool MachineProductSelector::addCCBI()
{
    engine::AnimationManager* animations = nullptr;
    // Passing this makes the loader report named nodes to onAssignCCBMemberVariable. A layout
    // without animations is accepted, which is why m_animations is tested wherever it is used.
    Node* const layout = getApp()->getLayoutManager()->loadCCBILayout("selectSF.ccbi", this, &animations);
    if (!layout)
        return false;
    m_animations = animations;
    layout->setPosition(0, 0);
    addChild(layout);
    return true;
}

bool MachineProductSelector::onAssignCCBMemberVariable(engine::Object* target, const char* name, Node* node)
{
    // Names are matched for nodes aimed at this panel alone. An unknown name gives false, and the
    // first match ends the chain of attempts.
    if (target != this)
        return false;
    const std::string_view member = name;
    const auto take = [&](const char* expected, auto& field)
    {
        if (member != expected)
            return false;
        takeMember(field, node, name);
        return true;
    };
    return take("panelBackground", m_panelBackground) || take("productList", m_productList) ||
           take("selectedProductBackground", m_selectedProductBackground) ||
           take("selectedProduct", m_selectedProduct) || take("machineName", m_machineName) ||
           take("machineMastery", m_machineMastery) || take("tutorialButton", m_tutorialButton) ||
           take("productName", m_productName) || take("arrowLeft", m_arrowLeft) || take("arrowRight", m_arrowRight);
}

// What a machine with mastery shows in its own way

bool MachineProductSelector::addMachineName()
{
    constexpr float textSize = 16;
    const StoreData* const machine = GlobalData::instance()->getStoreData(m_controller->getMachineId());
    // Both the node and the store data are required; without either one the whole panel isn't
    // created.
    if (!m_machineName || !machine)
        return false;
    const CFontManager::fontConfig font = fonts()->getBodyTextFont(true);
    const Size& size = m_machineName->getContentSize();
    Label* const label =
        addCaption(m_machineName, machine->getName(),
                   {font.fontFile, static_cast<int>(graphics().adjustedFontSize(textSize)), font.color},
                   {size.width / 2, size.height / 2}, size.width);
    label->setTag(TagMachineName);
    return true;
}

bool MachineProductSelector::initMenuItems()
{
    // A layout without this button is no failure, unlike a missing name or list.
    if (m_tutorialButton)
        m_tutorialButton->setVisible(false);
    return true;
}

void MachineProductSelector::addMachineMasteryOfLockInfo()
{
    // Without a chosen cell the product is 0. showLockInfo has to set m_lockInfo before it calls
    // this, as the label is attached there.
    const int product = m_selectedCell ? m_selectedCell->getProductId() : 0;
    const StoreData* const item = GlobalData::instance()->getStoreData(product);
    if (!m_lockInfo || !item)
        return;
    constexpr engine::Color3B brown{153, 51, 0};
    const CFontManager::fontConfig font = fonts()->getLimitLevelFont(false);
    const char* const text =
        getApp()->getLocalizationManager()->getStringWithInt("level_needed", item->getUnlockLevel());
    Label* const label = Label::create(text, font.fontFile, static_cast<float>(font.size));
    label->setColor(brown);
    label->setPosition(m_lockInfo->getContentSize().width / 2, label->getContentSize().height * 0.8f);
    m_lockInfo->addChild(label);
}

Sprite* MachineProductSelector::createStarSprite(float fraction)
{
    Sprite* const star = makeSprite("select_panel_lvstar1.png");
    Sprite* const filled = makeSprite("select_panel_lvstar0.png");
    const Size& size = star->getContentSize();
    filled->setPosition(size.width / 2, size.height / 2);
    // The overlay shows a part of its height, kept between none and full: 0.4 shows two fifths,
    // and 1.3 counts as 1.
    filled->setDisplayRect({0, 0, 1, std::clamp(fraction, 0.f, 1.f)});
    star->addChild(filled);
    return star;
}

void MachineProductSelector::menuCallback(engine::Object* sender)
{
    auto* const button = dynamic_cast<Node*>(sender);
    if (!button)
        return;
    const Size& size = button->getContentSize();
    // A tip that covers the middle of the button takes precedence, so the button does nothing
    // then.
    if (containsTouchLocation(button->convertToWorldSpace({size.width / 2, size.height / 2}), childByTag(TagTip)))
        return;
    playClick();
    closeTip();
    if (Node* const mastery = MachineProductSelectorMastery::create(m_controller.get(), this))
        addChild(mastery);
}

// The strip of products

bool MachineProductSelector::initTableView()
{
    if (!m_productList)
        return false;
    // Filled before the table exists, because the table asks this object for its number of cells
    // and their products.
    m_products = m_controller->getActiveProducts();
    engine::TableView* const table = engine::TableView::create(this, m_productList->getContentSize());
    table->setDirection(engine::ScrollDirection::Horizontal);
    table->setFillOrder(engine::FillOrder::TopDown);
    table->setTableDelegate(this);
    table->setPosition(0, 0);
    m_productList->addChild(table);
    // Has to be set before moveCellToCenter below, since scrollViewAnimatedScrollEnd ignores a
    // view that isn't m_tableView.
    m_tableView = table;
    table->reloadData();

    // During an offer, a machine on the limited list that isn't in use switches to the first
    // product of the strip.
    if (LimitedProducts::isReady() && !m_controller->getIsUsing() &&
        LimitedProducts::isInLimitedList(m_controller->getMachineId()))
        m_controller->changeOptionIndex(getAllIndexByCellIndex(convertToCellIndex(0)));
    // What is chosen may no longer be offered.
    const int chosen = getCellIndexByAllIndex(m_controller->getOptionIndex());
    // The maximum falls back to the first product when the index found for the choice lies before
    // it. Nothing moves visibly, as the panel is just being built.
    moveCellToCenter(table, std::max(chosen, convertToCellIndex(0)), false);
    return true;
}

Size MachineProductSelector::cellSizeForTable(engine::TableView*)
{
    const Size& list = m_productList->getContentSize();
    // A list 500 wide gives cells 100 wide, so that five fill it exactly.
    return {list.width / cellsInSight, list.height};
}

unsigned MachineProductSelector::numberOfCellsInTableView(engine::TableView*)
{
    return static_cast<unsigned>(m_products.size()) + blankCells;
}

engine::TableViewCell* MachineProductSelector::tableCellAtIndex(engine::TableView* table, unsigned index)
{
    constexpr float iconPart = 0.8f;
    const int product = getProductIdByCellIndex(static_cast<int>(index));
    // A cell that has scrolled out of sight is given the new product instead of building another
    // one.
    if (auto* const cell = dynamic_cast<MachineProductSelectorCell*>(table->dequeueCell()))
    {
        cell->updateWithProductId(product);
        return cell;
    }
    const Size size = cellSizeForTable(table);
    return MachineProductSelectorCell::create(m_controller.get(), size, size * iconPart, product);
}

int MachineProductSelector::getProductIdByCellIndex(int cell)
{
    return numberAt(convertToOptionIndex(cell), m_products);
}

int MachineProductSelector::getAllIndexByCellIndex(int cell)
{
    const int product = getProductIdByCellIndex(cell);
    // The strip may offer fewer products than the machine knows. If it knows 11, 12, 13 and 14 and
    // offers 11, 13 and 14, the second product offered is 13, whose index among all is 2. A cell
    // without a product gives -1, which selectProductByCellIndex refuses.
    return product ? placeOf(product, m_controller->getAllProducts()) : -1;
}

int MachineProductSelector::getCellIndexByAllIndex(int allIndex)
{
    // The way back: the index among all gives the product, and the product its place in the strip.
    return convertToCellIndex(placeOf(numberAt(allIndex, m_controller->getAllProducts()), m_products));
}

int MachineProductSelector::getMaterialIdByCellIndex(int cell)
{
    // The materials of the first input are listed in the order of all products, so the same index
    // serves for both.
    return numberAt(getAllIndexByCellIndex(cell), m_controller->getAllRawMaterials(0));
}

std::vector<int> MachineProductSelector::getAllMaterialIdsByCellIndex(int cell)
{
    std::vector<int> materials;
    if (const int chosen = getMaterialIdByCellIndex(cell))
        materials.push_back(chosen);
    // Further inputs don't depend on the product: the first material offered stands for each, and
    // an input that offers none is left out.
    for (int input = 1; input < m_controller->getInputNum(); ++input)
        if (const std::vector<int> offered = m_controller->getAllRawMaterials(input); !offered.empty())
            materials.push_back(offered.front());
    return materials;
}

void MachineProductSelector::moveCellToCenter(engine::TableView* table, int cell, bool animated)
{
    // Noted before the scrolling, because scrollViewAnimatedScrollEnd reads it to learn which
    // product is in the frame.
    m_middleCell = cell;
    showInCenter(table, cell, animated);
    // A jump has no animation whose end could be reported, so the final step is called directly.
    if (!animated)
        scrollViewAnimatedScrollEnd(table);
}

void MachineProductSelector::showInCenter(engine::TableView* table, int cell, bool animated)
{
    const float least = table->getMinContainerOffset().x;
    const Point most = table->getMaxContainerOffset();
    const float way = cellSizeForTable(table).width * static_cast<float>(convertToOptionIndex(cell));
    // A higher option moves the content further left: with cells 100 wide and a greatest offset of
    // 0, option 3 gives -300. The inner minimum matters when the content is narrower than the
    // view, because std::clamp needs a lower bound that isn't above the upper one.
    table->setContentOffset({std::clamp(most.x - way, std::min(least, most.x), most.x), most.y}, animated);
}

int MachineProductSelector::whichCellWillBeMovedToCenter(engine::TableView* table)
{
    const float least = table->getMinContainerOffset().x;
    const float most = table->getMaxContainerOffset().x;
    const float offset = std::clamp(table->getContentOffset().x, std::min(least, most), most);
    // Adding a half rounds to the nearest cell, as the clamped distance can't be negative. With
    // cells 100 wide, a distance of 260 gives 3 and one of 240 gives 2.
    return convertToCellIndex(static_cast<int>((most - offset) / cellSizeForTable(table).width + 0.5f));
}

void MachineProductSelector::tableViewDidEndMoving(engine::TableView* table)
{
    // Wherever the finger let go, the strip slides on until a cell sits exactly in the frame.
    moveCellToCenter(table, whichCellWillBeMovedToCenter(table), true);
}

void MachineProductSelector::scrollViewDidScroll(engine::ScrollView*)
{
    closeTip();
    // While the strip moves, no product is in the frame, so the highlight and the lock go at once.
    // With the selection cleared, selectCell also highlights a cell again when the strip returns
    // to it.
    if (m_selectedCell)
        m_selectedCell->setSelected(false);
    m_selectedCell = nullptr;
    if (m_lockInfo)
        m_lockInfo->removeFromParent();
}

/// The product in the frame is the one that the machine makes from now on.
void MachineProductSelector::scrollViewAnimatedScrollEnd(engine::ScrollView* view)
{
    if (view != m_tableView.get())
        return;
    updateArrows();
    selectCell(m_middleCell);
    selectProductByCellIndex(m_middleCell);
    updateProductName(getProductIdByCellIndex(m_middleCell));
}

void MachineProductSelector::updateArrows()
{
    constexpr int besideMiddle = 3;
    const int count = static_cast<int>(m_products.size());
    const int option = convertToOptionIndex(m_middleCell);
    // Two products fit on either side of the middle, so an arrow needs at least three on its side.
    // Of seven products, option 3 shows both arrows, while option 4 has two to its right and shows
    // just the left one.
    const bool isLong = count > besideMiddle;
    if (m_arrowLeft)
        m_arrowLeft->setVisible(isLong && option >= besideMiddle);
    if (m_arrowRight)
        m_arrowRight->setVisible(isLong && option < count - besideMiddle);
}

void MachineProductSelector::selectCell(int index)
{
    // A negative index must not reach the conversion to unsigned, where it would become a huge
    // number. A cell that the table doesn't hold also ends as null and clears the selection.
    auto* const cell =
        index < 0 ? nullptr
                  : dynamic_cast<MachineProductSelectorCell*>(m_tableView->cellAtIndex(static_cast<unsigned>(index)));
    if (cell == m_selectedCell.get())
        return;
    if (m_selectedCell)
        m_selectedCell->setSelected(false);
    m_selectedCell = cell;
    if (cell)
        cell->setSelected(true);
    showLockInfo();
}

void MachineProductSelector::showLockInfo()
{
    if (m_lockInfo)
        m_lockInfo->removeFromParent();
    if (!m_selectedCell || !m_selectedProduct || !m_selectedCell->getProductId() ||
        !m_controller->isProductLocked(m_selectedCell->getProductId()))
        return;
    // The lock is shown on a copy of the frame. The copy drops the offer badge, so the countdown
    // doesn't appear twice.
    Node* const info = MObjectUtils::copyCCNode(m_selectedProduct);
    info->removeChildByTag(TagBadge);
    const float height = m_selectedProduct->getContentSize().height;
    // The offset is measured from the frame's anchor: a frame 80 high puts the copy 20 lower.
    info->setPosition(convertToNodeSpace(m_selectedProduct->convertToWorldSpaceAR({0, -0.25f * height})));
    addChild(info);
    m_lockInfo = info;
    addMachineMasteryOfLockInfo();
}

void MachineProductSelector::selectProductByCellIndex(int cell)
{
    const int option = getAllIndexByCellIndex(cell);
    const int product = getProductIdByCellIndex(cell);
    // A locked or unavailable product may stand in the frame, but the machine keeps its former
    // choice. An unchanged choice isn't reported to the controller again.
    if (option < 0 || option >= m_controller->getOptionNum() || option == m_controller->getOptionIndex() ||
        m_controller->isProductLocked(product) || m_controller->isAdditionProductButNotUsed(product))
        return;
    m_controller->changeOptionIndex(option);
}

void MachineProductSelector::tableCellTouched(engine::TableView* table, engine::TableViewCell* touched)
{
    auto* const cell = dynamic_cast<MachineProductSelectorCell*>(touched);
    if (!cell)
        return;
    const int index = static_cast<int>(cell->getIndex());
    cell->onTouched();
    if (const auto* const open = dynamic_cast<MachineProductSelectorTip*>(childByTag(TagTip)))
    {
        // Compared before closeTip, which destroys the tip. A second tap on the same cell closes
        // its tip and brings the cell to the middle, while a tap on another cell replaces the tip.
        const bool isSame = open->getCellIndex() == index;
        closeTip();
        if (isSame)
            return moveCellToCenter(table, index, true);
    }
    auto* const tip =
        MachineProductSelectorTip::create(cell->getProductId(), getAllMaterialIdsByCellIndex(index), index);
    if (!tip)
        return;
    const Size& size = cell->getContentSize();
    // The cell lies inside the scrolling table and the tip in the panel, so the cell's middle is
    // converted by way of world coordinates.
    tip->setPosition(convertToNodeSpace(cell->convertToWorldSpace({size.width / 2, size.height / 2})));
    addChild(tip, 1, TagTip);
}

/// The tag is free at once, though the tip may take a while to go.
void MachineProductSelector::closeTip()
{
    auto* const tip = dynamic_cast<MachineProductSelectorTip*>(childByTag(TagTip));
    if (!tip)
        return;
    tip->setTag(-1);
    tip->destroy();
}

// What is said of the product in the frame

void MachineProductSelector::updateProductName(int productId)
{
    constexpr int textSize = 14;
    constexpr float widthPart = 1.575f;
    constexpr engine::Color3B green{0, 102, 0};
    const StoreData* const product = GlobalData::instance()->getStoreData(productId);
    // A blank cell has no store data and leaves the previous name and count as they were. The
    // name's node is needed by updateOwnedCount, too.
    if (!product || !m_productName)
        return;
    updateOwnedCount(productId);
    updateOfferBadge(productId);

    const Size& size = m_productName->getContentSize();
    const CFontManager::fontConfig font = fonts()->getTabTitleFont(textSize);
    if (!m_nameLabel)
    {
        m_nameLabel = addCaption(m_productName, product->getName(), {font.fontFile, font.size, green},
                                 {size.width / 2, size.height / 2}, widthPart * size.width);
        return;
    }
    m_nameLabel->setString(product->getName());
    // The label is reused, so its size has to be fitted anew: one that suited a long name would be
    // too small for a short one. The text may be wider than its node, up to 157.5 for a node 100
    // wide.
    m_nameLabel->setFontSize(static_cast<float>(fit(product->getName(), widthPart * size.width, font)));
}

void MachineProductSelector::updateOwnedCount(int productId)
{
    constexpr int mostWithoutShift = 9999;
    constexpr float line = -4.2f; ///< heights below the name
    // The larger of the two stocks is shown, not their sum.
    const int count = std::max(controllers()->getLabBarnController()->getItemCountInAllBarn(productId),
                               controllers()->getBarnController()->getCountOfAllScene(productId));
    const Size& size = m_productName->getContentSize();
    // From five digits on, icon and number move left to make room. On a node 100 wide, 9999 puts
    // them at 45 and 65, and 10000 at 37 and 57.
    const float shift = count > mostWithoutShift ? -0.08f : 0;
    if (!m_barnIcon)
    {
        m_barnIcon = makeSprite("icon_barn.png");
        m_productName->addChild(m_barnIcon);
    }
    if (!m_countLabel)
    {
        const CFontManager::fontConfig font = fonts()->getSubStatNumberFont();
        const Size box(graphics().adjustedScale(35), graphics().adjustedScale(15));
        const std::string text = std::to_string(count);
        m_countLabel = Label::create(text, font.fontFile, static_cast<float>(fit(text, 0.9f * box.width, font)), box,
                                     engine::HorizontalAlignment::Left, engine::VerticalAlignment::Center);
        m_countLabel->setColor(font.color);
        m_productName->addChild(m_countLabel, 1);
    }
    m_countLabel->setString(std::to_string(count));
    m_barnIcon->setPosition((shift + 0.45f) * size.width, line * size.height);
    m_countLabel->setPosition((shift + 0.65f) * size.width, line * size.height);
}

void MachineProductSelector::updateOfferBadge(int productId)
{
    if (!m_selectedProduct)
        return;
    const bool isOnOffer = LimitedProducts::isActiveLimitedItem(productId);
    Node* badge = m_selectedProduct->childByTag(TagBadge);
    if (!badge)
    {
        // The badge is made for the first product on offer and afterwards just shown or hidden.
        if (!isOnOffer)
            return;
        const Size& size = m_selectedProduct->getContentSize();
        badge = makeSprite("select_panel5.png");
        badge->setPosition(size.width * 0.49f, size.height * 0.36f);
        m_selectedProduct->addChild(badge, -1, TagBadge);
        const CFontManager::fontConfig font = fonts()->getSubStatNumberFont();
        Label* const time = Label::create("00:00:00:00", font.fontFile, static_cast<float>(font.size));
        time->setPosition(badge->getContentSize().width * 0.5f, badge->getContentSize().height * 0.12f);
        badge->addChild(time, 0, TagLeftTime);
    }
    badge->setVisible(LimitedProducts::isReady() && LimitedProducts::isLimitedItem(productId));
    if (isOnOffer)
        showLeftTime();
}

void MachineProductSelector::showLeftTime()
{
    Node* const badge = m_selectedProduct ? m_selectedProduct->childByTag(TagBadge) : nullptr;
    auto* const label = badge ? dynamic_cast<Label*>(badge->childByTag(TagLeftTime)) : nullptr;
    std::string left;
    // Without a new time the label keeps its last text.
    if (label && LimitedProducts::getLeftTimeStr(left))
        label->setString(left);
}

/// The strip shows other products when an offer begins or ends, so the panel has to be opened anew.
void MachineProductSelector::updateLeftTime(float)
{
    if (m_countLabel) // automated machines go on filling the barn
        updateOwnedCount(getProductIdByCellIndex(m_middleCell));
    const bool isRunning = LimitedProducts::isReady();
    if (isRunning == m_isOfferRunning)
        return showLeftTime();
    // Stored before closing, so that another call doesn't take the same change for a new one.
    m_isOfferRunning = isRunning;
    // When an offer ends, the choice may be a product that is gone with it, so the machine goes
    // back to its first option.
    if (!isRunning)
        m_controller->changeOptionIndex(0);
    unschedule({this, &MachineProductSelector::updateLeftTime});
    willClose();
}

// Coming and going

void MachineProductSelector::onEnter()
{
    CBaseLayer::onEnter();
    focusOnOptionArea();
    startTouches(this, true);
    // Set before the opening timeline starts, because the end of that timeline triggers the
    // tutorial check.
    if (m_animations)
        m_animations->setDelegate(this);
    // Has to precede updateLeftTime, which would otherwise take the initial state for a change and
    // close the panel at once.
    m_isOfferRunning = LimitedProducts::isReady();
    updateLeftTime();
    schedule({this, &MachineProductSelector::updateLeftTime}, 0.5f);
    playSelectorTimeline(m_animations, "open");
}

void MachineProductSelector::onExit()
{
    stopTouches(this);
    // The animation manager must not call back into a panel that has left the scene.
    if (m_animations)
        m_animations->setDelegate(nullptr);
    unschedule({this, &MachineProductSelector::updateLeftTime});
    CBaseLayer::onExit();
}

void MachineProductSelector::close()
{
    if (m_needsMoveBack)
        unfocusOnOptionArea();
    // Closing twice moves the camera back once.
    m_needsMoveBack = false;
    // If the closing timeline plays, the panel stays until completedAnimationSequenceNamed removes
    // it. Without one, nothing would report an end, so it goes right away.
    if (!playSelectorTimeline(m_animations, "close"))
        removeFromParent();
}

/// The camera goes back here, too.
bool MachineProductSelector::respondToBackBtn()
{
    close();
    return true;
}

void MachineProductSelector::completedAnimationSequenceNamed(const char* name)
{
    // A null name can't make a string_view, so it is turned into an empty one, which matches
    // neither sequence.
    const std::string_view sequence = name ? name : "";
    if (sequence == "open")
        checkAndShowTutorial();
    else if (sequence == "close")
        removeFromParent();
}

bool MachineProductSelector::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    Node* const areas[] = {m_panelBackground, m_selectedProductBackground, m_machineName, m_machineMastery,
                           m_productName,     childByTag(TagTip)};
    // A touch outside these areas closes the panel. The touch is claimed in either case.
    if (std::none_of(std::begin(areas), std::end(areas),
                     [touch](Node* area) { return containsTouchLocation(touch, area); }))
        close();
    return true;
}

void MachineProductSelector::ccTouchMoved(engine::Touch*, engine::Event*) {}

void MachineProductSelector::ccTouchEnded(engine::Touch*, engine::Event*) {}

/// The machine's choice shows below the panel.
void MachineProductSelector::focusOnOptionArea()
{
    constexpr float belowMiddle = 75;
    Node* const area = m_controller->getOptionArea();
    const LayerPanZoom* const camera = GameScene::sharedInstance()->getPanZoomLayer();
    if (!area || !camera)
        return;
    // Saved before the camera moves, since unfocusOnOptionArea returns to this state.
    GameUtil::saveSceneStatus();
    const engine::Director* const director = engine::Director::instance();
    const float scale = camera->getScale() * director->getContentScaleFactor() * 0.5f;
    // Because of the factor 0.5 above, this is half of the area's size on the screen.
    const Size size = area->getContentSize() * scale;
    const Size window = director->getWindowSize();
    const float aside = size.width * (m_controller->isMachineFlipped() ? 0.5f : -0.5f);
    const float below = graphics().adjustedScale(belowMiddle) + size.height;
    // The target is given in parts of the window. In a window of 1000 by 600, with a half size of
    // 80 by 60 and 75 left unscaled, an unflipped machine goes to 0.5 - 40/1000 = 0.46 across and
    // 0.5 - 135/600 = 0.275 up.
    sceneMoveToNode(area, 0.5f + aside / window.width, 0.5f - below / window.height, cameraSeconds, 0);
}

void MachineProductSelector::unfocusOnOptionArea()
{
    // Without an area, focusOnOptionArea saved nothing that could be restored.
    if (m_controller->getOptionArea())
        GameUtil::restoreSceneStatus(cameraSeconds);
}

// For the tutorial

int MachineProductSelector::getCurrentSelectIndex()
{
    // Counts among all products, just as getSpecifyCellPosition expects.
    return m_controller->getOptionIndex();
}

Point MachineProductSelector::getSpecifyCellPosition(int allIndex)
{
    constexpr int besideMiddle = cellsInSight / 2;
    const int index = getCellIndexByAllIndex(allIndex);
    // The table can give a position for cells in sight, so one further off is scrolled just far
    // enough. With cell 8 in the middle and cell 3 wanted, cell 5 is centred and cell 3 becomes
    // the leftmost. The noted middle cell doesn't change.
    if (index >= 0 && std::abs(index - m_middleCell) > besideMiddle)
        showInCenter(m_tableView, std::clamp(m_middleCell, index - besideMiddle, index + besideMiddle), false);
    const Node* const cell = index < 0 ? nullptr : m_tableView->cellAtIndex(static_cast<unsigned>(index));
    if (!cell)
        return {};
    const Size size = cellSizeForTable(m_tableView);
    // Half a cell is added to the cell's corner, so the result is its middle in world coordinates.
    // When no cell is found, the zero point is returned instead.
    return cell->getParent()->convertToWorldSpace(cell->getPosition()) + Point(size.width / 2, size.height / 2);
}
