/*
 * Declares the row for one rod or net: the common gear cell with a price, buy buttons and the
 * answers of the alert windows.
 */
#pragma once

#include "Game/Fishing/Panels/FishingGearCell.h"
#include "Game/Goods/Shop/PayMethod.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"

class CFishingRodSelectLayer;

/// One rod or net with its price and buttons.
class CFishingRodSelectCell : public FishingGearCell, public QMAlertWindowDelegate
{
public:
    static CFishingRodSelectCell* create(StoreData* item, CFishingRodSelectLayer* panel);

    CFishingRodSelectCell();
    ~CFishingRodSelectCell() override;
    using FishingGearCell::init;
    bool init(StoreData* item, CFishingRodSelectLayer* panel);

    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;
    void newClickedButtonAtIndex(int index, NewQMAlertWindow* window) override;

    /// -1 without an item.
    int getRodId() const { return getItemId(); }
    /// For coins or premium currency, as the rod asks.
    engine::MenuItem* getBuyBtn() const;

protected:
    void updateState(engine::Object* = nullptr) override;
    void menuCallback(engine::Object* sender);
    void buyRod();
    void changeRod();

private:
    // Chooses the button, the icon and the texts alike, so they can't disagree about the currency.
    bool isForCoins() const { return m_price.currency == kPropertyCoins; }
    void addPrice(engine::MenuItemSprite* button, const char* icon);
    void askToBuy();
    void askToBuyBoth(const std::string& question, int relatedId);

    // Weak, so that the cell doesn't keep the panel that holds it alive; it is tested before use.
    engine::Weak<CFishingRodSelectLayer> m_panel;
    // Fetched once in init and then used for the question, the check of funds and the payment.
    PayMethod m_price;
};
