/*
 * Draws the producer's products as a scrolling row and shows the name, count and materials of the
 * chosen one. initProductListView builds the items without icons, and addIconsInSight adds these
 * as scrolling brings them into view. A tap goes through productSelect to switchProduct, which
 * marks the item, updates m_state, refills m_materials and ends in updateUI. Item tags are places
 * in m_products, so that list must not change while the row exists. reloadMaterialsNode makes the
 * labels for the materials, and updateMaterialPanel later rewrites only their text and colour.
 */
#include "Engine/Base/Array.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Goods/Barn/BarnController.h"
#include "Game/Goods/LabBarn/LabBarnController.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/LargeOrders/CBatchProducingSetupLayer.h"
#include "Game/Objects/LargeOrders/CBatchProducingState.h"
#include "Game/Objects/Machines/MachineInput.h"
#include "Game/Objects/Machines/MakerUI.h"
#include "Game/Objects/NewMachines/INewMachineModel.h"
#include "Game/Objects/NewMachines/NewMachine.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Animation/QMAnimation.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Text/FlexibleLabel.h"
#include "Game/UI/Widget/IconNode.h"

#include <algorithm>

using engine::Label;
using engine::MenuItemSprite;
using engine::Node;
using engine::Size;

namespace
{
constexpr int visibleProducts = 4;
constexpr int materialSlots = 4;
constexpr engine::Color3B green{6, 85, 0};
constexpr engine::Color3B red{255, 0, 0};

/// Nodes of the list of materials. The first four are the icons.
enum MaterialPart : int
{
    // The counts follow the icons: slot 2 has its icon at tag 2 and its count at tag 6. With more
    // than four slots the tags would collide.
    FirstCount = 4,
    NameLine = 8,
    CountLine = 9,
    CaptionLine = 10
};

bool isLimited(int productId)
{
    const StoreData* const product = GlobalData::instance()->getStoreData(productId);
    return product && product->getIntValue("is_limited") != 0;
}

std::string getName(int itemId)
{
    const StoreData* const item = GlobalData::instance()->getStoreData(itemId);
    return item ? item->getName() : "";
}
}

// The producer's products

NewMachine* CBatchProducingSetupLayer::getMachine() const
{
    return dynamic_cast<NewMachine*>(m_state->getAreaBase());
}

// m_state works with places in the full list, m_products with places among those offered. Only for
// a NewMachine can the two differ; other producers keep the index as it is.
int CBatchProducingSetupLayer::toFullIndex(int index) const
{
    const NewMachine* const machine = getMachine();
    return machine ? machine->getModel()->convertActiveToAll(index) : index;
}

/// What the producer makes now.
int CBatchProducingSetupLayer::getFirstChoice() const
{
    // A limited product can't be chosen for a batch, so place 1 is taken in its stead. Otherwise
    // the machine's place in its full list is converted, because the result has to be a place in
    // m_products.
    if (const NewMachine* const machine = getMachine())
        return isLimited(machine->getOptionProductId())
                   ? 1
                   : machine->getModel()->convertAllToActive(machine->getOptionIndex());
    const auto* const maker = dynamic_cast<const MakerUI*>(m_state->getAreaBase());
    return maker && !maker->getMachineInputs().empty()
               ? maker->getMachineInputs().front()->getCurrentInputMaterialIndex()
               : 0;
}

/// The machine can't make it yet.
bool CBatchProducingSetupLayer::isRefused(int productId) const
{
    const NewMachine* const machine = getMachine();
    return machine && (machine->isProductLocked(productId) || machine->isAdditionProductButNotUsed(productId));
}

void CBatchProducingSetupLayer::initProductListView()
{
    Node* const frame = getPart(ProductsFrame);
    const Size view = frame->getContentSize();
    m_products = m_state->getAllProducts();
    engine::Menu* const menu = engine::Menu::create();
    // Fewer than four products are centred. In a view 400 wide, two products give a step of 100
    // and a left margin of 100, so their middles lie at 150 and 250. Six products make the content
    // 600 wide and leave no margin.
    const float step = view.width / visibleProducts;
    const float width = std::max(view.width, step * static_cast<float>(m_products.size()));
    const float left = (width - step * static_cast<float>(m_products.size())) / 2;
    for (size_t i = 0; i < m_products.size(); ++i)
    {
        MenuItemSprite* const item = drawProduct(static_cast<int>(i), m_products[i]);
        item->setPosition(left + step * (static_cast<float>(i) + 0.5f), view.height / 2);
        menu->addChild(item);
    }
    menu->setPosition(0, 0);
    m_productMenu = menu;

    engine::ScrollView* const list = engine::ScrollView::create();
    list->setViewSize(view);
    list->setDirection(engine::ScrollDirection::Horizontal);
    list->setDelegate(this);
    list->setupIndicators(true, {255, 251, 229, 200});
    list->setHorizontalIndicator(true);
    list->setContentSize({width, view.height});
    list->addChild(menu);
    frame->addChild(list);
    // Must be set before the first scrolling and the calls below, since addIconsInSight and
    // adjustVisibilityOfArrows do nothing without it.
    m_list = list;
    const bool isLong = m_products.size() > visibleProducts;
    list->setTouchEnabled(isLong);
    for (const int tag : {LeftArrow, RightArrow})
        if (Node* const arrow = getPart(tag))
            arrow->setVisible(isLong);
    const int first = getFirstChoice();
    // Makes the current product the last of the four in sight. For place 5 and a step of 100 the
    // offset is 100 * (4 - 1 - 5) = -200, which shows places 2 to 5.
    if (isLong && first >= visibleProducts)
        list->setContentOffset({step * static_cast<float>(visibleProducts - 1 - first), 0});
    addIconsInSight();
    adjustVisibilityOfArrows();
}

MenuItemSprite* CBatchProducingSetupLayer::drawProduct(int index, int productId)
{
    Zentik::CTextureManager* const textures = getApp()->getTextureManager();
    const bool isOnlyOne = m_products.size() == 1;
    engine::Sprite* const normal =
        textures->spriteWithFrameNameSafe(isOnlyOne ? "select_panel1.png" : "select_panel0.png");
    engine::Sprite* const selected = textures->spriteWithFrameNameSafe("select_panel1.png");
    // A limited product is grey, but this alone doesn't disable its item: a tap must still reach
    // productSelect, which shows the message. Only isRefused disables an item.
    const bool isGrey = isLimited(productId);
    normal->setGrayMode(isGrey);
    selected->setGrayMode(isGrey);
    MenuItemSprite* const item =
        MenuItemSprite::create(normal, selected, nullptr, {this, &CBatchProducingSetupLayer::productSelect});
    // productSelect, switchProduct and addIconsInSight find an item's product by this tag, so it
    // must be the place in m_products.
    item->setTag(index);
    item->setEnabled(!isRefused(productId));
    return item;
}

/// Each icon may be a file to read, and most products of a long list are never scrolled to.
void CBatchProducingSetupLayer::addIconsInSight()
{
    constexpr float iconPart = 2.0f / 3;
    constexpr int iconTag = 100;
    if (!m_list || !m_productMenu)
        return;
    const float step = m_list->getViewSize().width / visibleProducts;
    // The offset becomes negative as the row scrolls on. With a step of 100 and an offset of -250,
    // first is 2 and end is 7: five items, because a row that stands between two places shows
    // parts of five. std::max covers a row pulled past its start, where the offset is positive.
    const int first = std::max(0, static_cast<int>(-m_list->getContentOffset().x / step));
    const int end = std::min(first + visibleProducts + 1, static_cast<int>(m_products.size()));
    for (int index = first; index < end; ++index)
    {
        Node* const item = m_productMenu->childByTag(index);
        // The icon's tag marks an item as done, so repeated calls while scrolling don't add a
        // second icon.
        if (!item || item->childByTag(iconTag))
            continue;
        const int productId = m_products[static_cast<size_t>(index)];
        const Size& size = item->getContentSize();
        IconNode* const icon = IconNode::create({iconPart * size.width, iconPart * size.height});
        icon->setIcon(IconType_Item, productId);
        icon->setPosition(size.width / 2, size.height / 2);
        icon->setGrayMode(isLimited(productId) || isRefused(productId));
        item->addChild(icon, 1, iconTag);
    }
}

void CBatchProducingSetupLayer::productSelect(engine::Object* sender)
{
    if (willBeClosed()) // a batch that has begun stays as it is
        return;
    const auto* const item = static_cast<const Node*>(sender);
    const int index = item->getTag();
    if (isLimited(m_products[static_cast<size_t>(index)]))
        QMAnimation::showAnimatedLabel(Zentik::localized("batch_production_limited_forbid"),
                                       item->convertToWorldSpaceAR({}), {255, 255, 255}, GameScene::sharedInstance());
    else if (index != m_chosen)
        return switchProduct(index);
    switchProduct(m_chosen); // the tap has changed how it looks
}

void CBatchProducingSetupLayer::switchProduct(int index)
{
    m_chosen = index;
    // Each item is set, and not just the old and the new choice, because a tap may also have
    // changed the look of an item that isn't chosen in the end.
    for (engine::Object* const child : *m_productMenu->getChildren())
        if (auto* const item = dynamic_cast<MenuItemSprite*>(child))
            item->getTag() == index ? item->selected() : item->unselected();
    m_state->setProductIndex(toFullIndex(index));
    m_materials.clear();
    // Called for the materials alone; the count it returns is dropped. It reads the index set just
    // above and appends to the vector, so both lines before it have to come first.
    m_state->getMaxPossibleProductCount(m_state->getProductIndex(), m_materials);
    updateUI();
}

void CBatchProducingSetupLayer::scrollViewDidScroll(engine::ScrollView*)
{
    addIconsInSight();
    adjustVisibilityOfArrows();
}

void CBatchProducingSetupLayer::adjustVisibilityOfArrows()
{
    if (!m_list || m_products.size() <= visibleProducts)
        return;
    const float tolerance = getApp()->getGraphicsContext()->adjustedScale(15);
    const float offset = m_list->getContentOffset().x;
    // Being close to an end counts as being there. With a minimum offset of -200 and a tolerance
    // of 15, the left arrow shows below -15 and the right one disappears from -185 on.
    const bool isAtStart = offset >= -tolerance;
    if (Node* const arrow = getPart(LeftArrow))
        arrow->setVisible(!isAtStart);
    // Testing isAtStart keeps this arrow when the whole way is shorter than the tolerance;
    // otherwise both arrows would be hidden at the start.
    if (Node* const arrow = getPart(RightArrow))
        arrow->setVisible(isAtStart || offset > m_list->getMinContainerOffset().x + tolerance);
}

void CBatchProducingSetupLayer::updateProductCount()
{
    constexpr int labelTag = 100000;
    constexpr float widthPart = 0.9f;
    Node* const line = getPart(ProductLine);
    if (!line)
        return;
    line->removeChildByTag(labelTag);
    const int productId = m_state->getProductIdByProductIndex(m_state->getProductIndex());
    std::string text =
        getName(productId) + " [fontColor=6,85,0]x" + std::to_string(m_state->getProductCount()) + "[any=default]";
    if (m_maximum < 1)
        text +=
            " [fontColor=255,0,0]" + std::string(Zentik::localized("batch_production_not_enough")) + "[any=default]";
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getItemNameFont(12);
    const Size& size = line->getContentSize();
    FlexibleLabel* const label = FlexibleLabel::create(text.c_str(), {widthPart * size.width, size.height}, &font);
    label->setAnchorPoint({0.5f, 0.5f});
    label->setPosition(size.width / 2, size.height / 2);
    line->addChild(label, 0, labelTag);
}

// The list of materials, which shows while the knob is held

void CBatchProducingSetupLayer::initMaterialPanel()
{
    Node* const panel = getPart(Materials);
    panel->setVisible(false);
    addCaption(panel->childByTag(CaptionLine), Zentik::localized("batch_production_set_material"),
               CFontManager::shareFontManager()->getItemNameFont(9));
}

void CBatchProducingSetupLayer::reloadMaterialsNode()
{
    Node* const panel = getPart(Materials);
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getItemNameFont(9);
    // The line is emptied first so that the new label becomes its first child, which is where
    // updateMaterialPanel looks for it.
    const auto renew = [panel, &font](int tag, const std::string& text)
    {
        Node* const line = panel->childByTag(tag);
        if (!line)
            return;
        line->removeAllChildren();
        addCaption(line, text, font);
    };
    renew(NameLine, getName(m_state->getProductIdByProductIndex(m_state->getProductIndex())));
    for (int slot = 0; slot < materialSlots; ++slot)
    {
        Node* const place = panel->childByTag(slot);
        if (!place)
            continue;
        place->removeAllChildren();
        // Slots without a material get an empty caption and no icon, which wipes out what a
        // product with more materials left there. Materials after the fourth aren't shown.
        const bool isUsed = static_cast<size_t>(slot) < m_materials.size();
        renew(FirstCount + slot, isUsed ? "x0" : "");
        if (!isUsed)
            continue;
        const Size& size = place->getContentSize();
        IconNode* const icon = IconNode::create(size);
        icon->setIcon(IconType_Item, m_materials[static_cast<size_t>(slot)]);
        icon->setPosition(size.width / 2, size.height / 2);
        place->addChild(icon);
    }
    renew(CountLine, "x0");
}

void CBatchProducingSetupLayer::updateMaterialPanel()
{
    const Node* const panel = getPart(Materials);
    // A hidden panel keeps its old numbers, so this has to run again once the panel is made
    // visible.
    if (!panel->isVisible())
        return;
    const std::string count = "x" + std::to_string(m_state->getProductCount());
    const auto write = [panel, &count](int tag, const engine::Color3B& color)
    {
        const Node* const line = panel->childByTag(tag);
        auto* const label = line ? dynamic_cast<Label*>(line->getChildren()->first()) : nullptr;
        if (!label)
            return;
        label->setString(count);
        label->setColor(color);
    };
    write(CountLine, green);
    for (size_t i = 0; i < m_materials.size() && i < materialSlots; ++i)
    {
        // Red marks a material absent from the barns when not even one unit can be made. With a
        // maximum of 3 all stay green and the stock isn't asked.
        const bool isMissing =
            m_maximum < 1 && LabBarnController::instance()->getItemCountInAllBarn(m_materials[i]) < 1;
        write(FirstCount + static_cast<int>(i), isMissing ? red : green);
    }
}
