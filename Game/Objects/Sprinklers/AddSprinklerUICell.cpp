/*
 * Builds the shop cell for the sprinkler that a well uses and carries a purchase from the tap to
 * the placing. The constructor fills the card, and adds buttons while the well is below its limit.
 * The buy button leads to buy, which compares prices, checks whether the player can pay and may
 * put a question first. The answer comes back through clickedButtonAtIndex, which calls buy once
 * more with m_isConfirmed set.
 */
#include "Game/Objects/Sprinklers/AddSprinklerUICell.h"

#include "Engine/Render/Sprite.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Goods/Shop/CShopController.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Construction/MaterialSupply.h"
#include "Game/Objects/Sprinklers/AddSprinklerUI.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Widget/IconNode.h"
#include "Game/UI/Widget/MenuItemLabelImage.h"

#include <utility>

using Zentik::localized;

namespace
{
constexpr int questionTag = 99;
}

AddSprinklerUICell::AddSprinklerUICell(AreaBase* well, AddSprinklerUI* panel) : m_pOwner(panel), m_pWell(well)
{
    StoreData* const item = GlobalData::instance()->getStoreData(well->m_areaData->getSprinkerId());
    m_card.create(this);
    if (!item)
        return;
    m_card.getBackground()->setTag(item->getId());
    m_card.writeName(item->getName().c_str());
    m_card.getIcon()->setIcon("item", item->getId());
    createCellAppropriateButtons(item);
}

AddSprinklerUI* AddSprinklerUICell::getOwner() const
{
    return m_pOwner.get();
}

void AddSprinklerUICell::setOwner(AddSprinklerUI* panel)
{
    m_pOwner = panel;
}

// With 3 installed and a limit of 5 the note begins with "3 / 5" and the buttons follow. At 5 of 5
// the cell keeps its note but gets no buttons, and m_price is not filled in.
void AddSprinklerUICell::createCellAppropriateButtons(StoreData* item)
{
    const int installed = m_pWell->m_areaData->getCurrObtainedMaterialCount(item->getId());
    const int limit = m_pOwner->getSprinklerLimit();
    m_card.writeNote(std::to_string(installed) + " / " + std::to_string(limit) + " " + localized("installed"));
    if (installed >= limit)
        return;
    m_price = controllers()->getShopController()->getItemPrice(item->getId());
    // The buy button carries the item's id as its tag, by which buy finds it again to change the
    // caption. The ask button carries the negated id, so the two tags differ.
    m_card.addButton("button_blue3.png", getBuyCaption(m_price),
                     item->isGiftable() ? MaterialCard::Place::Left : MaterialCard::Place::Middle, item->getId(),
                     {this, &AddSprinklerUICell::buy});
    if (item->isGiftable())
        m_card.addButton("button_yellow3.png", localized("ASK"), MaterialCard::Place::Right, -item->getId(),
                         {this, &AddSprinklerUICell::invite});
}

void AddSprinklerUICell::buy(engine::Object*)
{
    // The fields hold the panel and the well weakly. These local references keep the cell and the
    // panel alive until the function returns, whatever the calls below let go.
    const engine::Ref<AddSprinklerUICell> kept(this);
    const engine::Ref<AddSprinklerUI> panel(m_pOwner.get());
    StoreData* const item =
        m_pWell ? GlobalData::instance()->getStoreData(m_pWell->m_areaData->getSprinkerId()) : nullptr;
    if (!panel || !item)
        return;
    // Consent counts for one call. It is cleared before the prices are compared, so a yes to the
    // old price does not pay a new one: the caption changes and the player has to tap again.
    const bool isConfirmed = std::exchange(m_isConfirmed, false);
    if (const PayMethod price = controllers()->getShopController()->getItemPrice(item->getId()); price != m_price)
    {
        m_price = price;
        return m_card.getButton(item->getId())->setTextString(getBuyCaption(price), 0);
    }
    const PieceCheck check = checkPiece(m_price);
    if (check == PieceCheck::TooExpensive)
        return;
    if (check == PieceCheck::MustAsk && !isConfirmed)
        return askToBuyPiece(*item, m_price, this, panel, questionTag);
    playClick();
    startPlacingSprinklers(item->getId(), panel);
}

void AddSprinklerUICell::invite(engine::Object* sender)
{
    // Undoes the negated tag: a button with tag -42 asks for item 42.
    if (const auto* const button = dynamic_cast<Node*>(sender); button && m_pOwner)
        m_pOwner->askFriend(-button->getTag());
}

void AddSprinklerUICell::clickedButtonAtIndex(int index, QMAlertWindow* window)
{
    if (index != 0)
        return;
    // The first button of an alert without questionTag leads to the shop. With the tag it means
    // yes to the price.
    if (!window || window->getTag() != questionTag)
        return AddSprinklerUI::openShop();
    m_isConfirmed = true;
    buy(nullptr);
}
