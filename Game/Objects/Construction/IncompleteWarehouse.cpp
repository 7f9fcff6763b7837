/*
 * Runs the panel on which the posts of the warehouse are filled by bought or invited workers. The
 * constructor brings the static warehouseState up to date and then makes a cell for each post,
 * which reads its entry there. The finish button opens the friend picker until there are enough
 * workers; then completeWarehouse switches the layout to the button that ends the construction.
 * That button is handled in menuCallBack, which finishes the building, saves its level and closes
 * the panel. warehouseState outlives the panel, so a reopened one finds the posts as they were.
 */
#include "Game/Objects/Construction/IncompleteWarehouse.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Values.h"
#include "Engine/Input/Touches.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/NineSliceSprite.h"
#include "Engine/Render/Sprite.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/StoreData.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Goods/Warehouse/BuildingUI.h"
#include "Game/Goods/Warehouse/WarehouseController.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Construction/IncompleteWarehouseCell.h"
#include "Game/Objects/Construction/MaterialSupply.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Widget/Pieces.h"

using engine::Node;
using engine::Size;

namespace
{
constexpr const char* panelName = "IncompleteWarehouse";
constexpr int warehouseInvitations = 1;

bool hasAllWorkers()
{
    BuildingUI* const warehouse = BuildingUI::sharedInstanceVariable(0);
    const int workers = warehouse ? warehouse->getBuyCount() + warehouse->getAcceptedNum() : 0;
    // Bought and invited workers count alike: with 3 posts, 2 bought and 1 accepted are enough.
    // Without a warehouse the count is 0 and the answer is no.
    return workers >= static_cast<int>(IncompleteWarehouse::warehouseState.size());
}
}

IncompleteWarehouse::IncompleteWarehouse()
{
    init();
    addMask();
    if (!m_layout.load(this, {this, &IncompleteWarehouse::menuCallBack}))
        return;
    // Has to come before the cells, which choose between a worker and buttons in their
    // constructors.
    fillPosts();
    std::vector<Node*> cells;
    const engine::Array* const posts = controllers()->getWarehouseController()->getWareHousePosts();
    // Stops at the shorter of the titles and warehouseState, so the index a cell keeps is valid
    // there. A title that is not a string is skipped without shifting the numbers of the later
    // posts.
    for (size_t i = 0; posts && i < warehouseState.size() && static_cast<int>(i) < posts->count(); ++i)
        if (const auto* const title = dynamic_cast<const engine::String*>(posts->objectAtIndex(static_cast<int>(i))))
            cells.push_back(engine::autoreleased(new IncompleteWarehouseCell(title->text().c_str(), i)));
    m_layout.addCards(cells, this);
    if (const StoreData* const item = GlobalData::instance()->getStoreData(BuildingUI::getWareHouseIdByScene()))
    {
        m_layout.writeName(item->getName());
        m_layout.showHead(item->getId());
    }
    initLabel();
    // The panel can be open when the last worker is bought, and then this signal changes the
    // button that initLabel has set.
    getApp()->getEventCenter()->sigIncompleteBuyDone.connect(this, &IncompleteWarehouse::completeWarehouse);
    addDescription();
    m_layout.showCounter(m_usesTradeCurrency, {this, &IncompleteWarehouse::rcBarMenuCallback});
}

IncompleteWarehouse::~IncompleteWarehouse()
{
    unloadTextureSheet("warehouse");
}

void IncompleteWarehouse::fillPosts()
{
    WarehouseController* const warehouses = controllers()->getWarehouseController();
    BuildingUI* const warehouse = BuildingUI::sharedInstanceVariable(0);
    static const WarehouseController* filledFor = nullptr; // each farm has its own
    // The counts are taken over once per controller. Later the cells write warehouseState
    // themselves, and filling it again would put the bought workers first, whichever post the
    // player had chosen. The stored pointer is compared and never followed.
    if (!warehouse || (warehouses->getIsWarehouseStateSaved() && filledFor == warehouses))
        return;
    filledFor = warehouses;
    const int bought = warehouse->getBuyCount();
    const int accepted = warehouse->getAcceptedNum();
    warehouses->setWarehousePurchasedNum(bought);
    warehouses->setWarehouseInvitedNum(accepted);
    for (size_t i = 0; i < warehouseState.size(); ++i)
    {
        const int place = static_cast<int>(i);
        // Bought workers take the first places and invited ones the next. With 1 bought and 1
        // accepted, post 0 is filled, post 1 is filled by a friend and post 2 stays open.
        warehouseState[i] = {place < bought + accepted, place >= bought && place < bought + accepted};
    }
    warehouses->setIsWarehouseStateSaved(true);
}

void IncompleteWarehouse::addDescription()
{
    Node* const cards = m_layout.getArea(MaterialPanelLayout::AreaCards);
    Node* const counter = m_layout.getArea(MaterialPanelLayout::AreaCounter);
    if (!cards || !counter)
        return;
    const Zentik::CGraphicsContext& graphics = *getApp()->getGraphicsContext();
    // Both areas are moved apart before the gap between them is measured, as the text is to fill
    // the widened gap.
    cards->setPositionY(cards->getPositionY() - graphics.adjustedY(10));
    counter->setPositionY(counter->getPositionY() + graphics.adjustedY(5));
    const Size& size = cards->getContentSize();
    const float top = cards->getPositionY() + size.height;
    // The cards are measured from their lower edge and the counter from its middle. Cards at 60
    // with a height of 200 end at 260; a counter at 330 with a height of 40 begins at 310, so the
    // text gets 50.
    const float bottomOfCounter = counter->getPositionY() - counter->getContentSize().height / 2;
    CFontManager::fontConfig font = CFontManager::shareFontManager()->getBodyTextFont(true);
    font.color = {255, 255, 255};
    Node* const text = Node::create();
    text->setContentSize({size.width, bottomOfCounter - top});
    // The text is a child of the cards, so in their coordinates its lower edge is simply their
    // height.
    text->setPosition(0, size.height);
    cards->addChild(text);
    engine::NineSliceSprite* const plate = makeNineSlice("warehouse_description.png");
    plate->setContentSize(text->getContentSize());
    plate->setPosition(middleOf(*text));
    // Added before the caption, which would otherwise lie under the plate.
    text->addChild(plate);
    addCaption(text, Zentik::localized("guide_warehouse_desc"), font);
}

// The finish button

void IncompleteWarehouse::initLabel()
{
    engine::MenuItemSprite* const button = m_layout.getFinishButton();
    if (!button)
        return;
    // Workers may have been complete before the panel opened, and no signal would come for them
    // now.
    if (hasAllWorkers())
        return completeWarehouse();
    m_layout.writeOnFinishButton("warehouse_hire_friends");
}

void IncompleteWarehouse::completeWarehouse()
{
    // Changes just the layout. The building itself is finished when the player presses the button,
    // in menuCallBack.
    m_layout.showFinishedByFriends("warehouse_finish");
}

void IncompleteWarehouse::menuCallBack(engine::Object* sender)
{
    // Ignores taps while the panel is still opening or already closing, so a quick second tap
    // cannot finish the warehouse twice.
    if (!hasShowed() || willBeClosed())
        return;
    playClick();
    switch (static_cast<Node*>(sender)->getTag())
    {
    case MaterialPanelLayout::ButtonClose:
        return onMenuItemClose(sender);
    case MaterialPanelLayout::ButtonFinish:
        return GameScene::sharedInstance()->showSelectFriendLayer(warehouseInvitations, "");
    case MaterialPanelLayout::ButtonFinishByFriends:
        // The one case that goes on below the switch; the others have returned.
        break;
    default:
        return;
    }
    controllers()->getWarehouseController()->setIsExsitWarehouse(true);
    BuildingUI* const warehouse = BuildingUI::sharedInstanceVariable(0);
    if (warehouse && warehouse->m_areaData)
    {
        // The construction state is cleared before finishWarehouse runs, and the level is saved
        // last, after both.
        warehouse->setUnderConstruction(false);
        warehouse->finishWarehouse();
        saveFinishedLevel(warehouse->m_areaData);
    }
    willClose(0);
}

void IncompleteWarehouse::rcBarMenuCallback(engine::Object* sender)
{
    MaterialPanelLayout::openCurrencyShop(sender);
}

// On stage

void IncompleteWarehouse::onEnter()
{
    CBaseLayer::onEnter();
    startTouches(this, true);
    willShow();
}

void IncompleteWarehouse::onExit()
{
    stopTouches(this);
    CBaseLayer::onExit();
}

void IncompleteWarehouse::close()
{
    GameScene::sharedInstance()->closeIncompleteUI(panelName);
}

bool IncompleteWarehouse::respondToBackBtn()
{
    // Does not go through menuCallBack, which reads the tag of its sender; here there is none.
    onMenuItemClose(nullptr);
    return true;
}

bool IncompleteWarehouse::ccTouchBegan(engine::Touch*, engine::Event*)
{
    return true;
}
