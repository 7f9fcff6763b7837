/*
 * Shows one post of the warehouse, either with its worker or with buttons to buy one or invite a
 * friend. The state is read from IncompleteWarehouse::warehouseState at the index m_post, and a
 * purchase is written back there. Buying takes two passes through buy(), with a question to the
 * player between them. Inviting just opens the friend picker and leaves the post as it is.
 */
#include "Game/Objects/Construction/IncompleteWarehouseCell.h"

#include "Engine/Render/Sprite.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Goods/Warehouse/BuildingUI.h"
#include "Game/Goods/Warehouse/WarehouseController.h"
#include "Game/Objects/Construction/IncompleteWarehouse.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Widget/IconNode.h"
#include "Game/UI/Widget/MenuItemLabelImage.h"

using Place = MaterialCard::Place;

namespace
{
enum Button
{
    ButtonBuy = 1,
    ButtonInvite = 2
};

// The panel passes the same number to the same picker, so the two constants must stay equal.
constexpr int warehouseInvitations = 1;

int getWorkerPrice()
{
    const BuildingUI* const warehouse = BuildingUI::sharedInstanceVariable(0);
    // Without a warehouse the texts show a price of 0; buy() refuses in that case.
    return warehouse ? warehouse->neighbourPrice : 0;
}

const char* textWithPrice(const char* key)
{
    return getApp()->getLocalizationManager()->getStringWithInt(key, getWorkerPrice());
}
}

// The post must be an index into warehouseState, as it is used unchecked.
IncompleteWarehouseCell::IncompleteWarehouseCell(const char* title, size_t post) : m_post(post)
{
    m_card.create(this);
    m_card.writeName(Zentik::localized(title));
    if (IncompleteWarehouse::warehouseState[m_post].isFilled)
        showWorker();
    else
        addButtons();
}

void IncompleteWarehouseCell::addButtons()
{
    m_card.getIcon()->setIconSpriteFrame("image_head.png");
    m_card.addButton("button_blue3.png", textWithPrice("warehouse_neighbor_buy_tc"), Place::Left, ButtonBuy,
                     {this, &IncompleteWarehouseCell::buy});
    m_card.addButton("button_green3.png", Zentik::localized("warehouse_invite_button"), Place::Right, ButtonInvite,
                     {this, &IncompleteWarehouseCell::invite});
}

void IncompleteWarehouseCell::showWorker()
{
    const bool isFriend = IncompleteWarehouse::warehouseState[m_post].isFriend;
    m_card.hideMenu();
    // Each post has a picture of its own: post 2 shows warehouse_image2.png.
    m_card.getIcon()->setIconSpriteFrame(("warehouse_image" + std::to_string(m_post) + ".png").c_str());
    m_card.writeNote(Zentik::localized(isFriend ? "warehouse_invited" : "warehouse_purchased"));
    m_card.markDone();
}

void IncompleteWarehouseCell::buy(engine::Object*)
{
    BuildingUI* const warehouse = BuildingUI::sharedInstanceVariable(0);
    // Tested on both passes, so a post that was filled while the question was open is not paid for
    // again.
    if (!warehouse || IncompleteWarehouse::warehouseState[m_post].isFilled)
        return;
    if (!m_isPurchaseConfirmed)
    {
        playClick();
        QMAlertWindow::Show(0, textWithPrice("tc_spend_tips_warehouse"), this, "OK", "cancel");
        return;
    }
    // Cleared before the purchase, so after a failed one the next click asks again.
    m_isPurchaseConfirmed = false;
    if (!warehouse->incompleteBuy())
        return;
    // Must come before showWorker, which hides the menu with the button that the text rises from.
    floatFromButton(m_card.getButton(ButtonBuy), "-" + std::to_string(getWorkerPrice()) + " TC", this);
    IncompleteWarehouse::warehouseState[m_post] = {true, false};
    WarehouseController* const warehouses = controllers()->getWarehouseController();
    // Keeps the controller's count in step with warehouseState, which fillPosts does not count
    // again.
    warehouses->setWarehousePurchasedNum(warehouses->getWarehousePurchasedNum() + 1);
    showWorker();
}

void IncompleteWarehouseCell::invite(engine::Object*)
{
    playClick();
    GameScene::sharedInstance()->showSelectFriendLayer(warehouseInvitations, "");
}

void IncompleteWarehouseCell::clickedButtonAtIndex(int index, QMAlertWindow*)
{
    // Any other answer leaves the confirmation unset, and nothing is bought.
    if (index != AlertButtonOk)
        return;
    m_isPurchaseConfirmed = true;
    // The second pass; buy() ignores its sender, so null will do.
    buy(nullptr);
}
