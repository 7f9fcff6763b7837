/*
 * Describes one row of the upgrade panel: a condition, how much of it is met, and the actions that
 * supply the rest. Whether the row is done is not stored but worked out from two virtual counts on
 * each call, so a derived cell changes the answer by overriding them. Button handlers take the
 * sending object, and one sender can be kept in m_pendingSender while the player is asked to
 * confirm. The cell owns its condition and only refers to the object, the panel and its own
 * pictures.
 */
#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Scene/Layer.h"
#include "Game/Common/USER_PROPERTY_TYPE.h"
#include "Game/MapObject/UpgradeMaterials.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"

#include <string>

namespace engine
{
class Sprite;
}
// These classes appear below only as pointers or inside Weak, so a declaration is enough here.
// Code that calls into them must include their headers.
class AreaBase;
class IconNode;
class IncompleteLevelUpUI;

/// One condition of the upgrade panel, and the ways to meet it.
class IncompleteLevelUpUICell : public engine::Layer, public QMAlertWindowDelegate, public engine::has_slots
{
public:
    /// Object and panel live longer.
    IncompleteLevelUpUICell(const UpgradeCond& condition, AreaBase* object, IncompleteLevelUpUI* panel);
    /// Empty: a derived cell fills it.
    IncompleteLevelUpUICell();
    ~IncompleteLevelUpUICell() override;

    // Comes from QMAlertWindowDelegate, so an alert window can report back to the cell that opened
    // it.
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;

    // Virtual, like the counts and the material sources below, because a cell built with the empty
    // constructor has to supply its own answers.
    virtual bool canSkipByRc();
    virtual int getRequiredCountInt();
    virtual int getObtainedCountInt();
    virtual void setObtainedCount(int count);
    // Where the material comes from. The sender is the button.
    virtual void useMaterialsFromGiftBox(int itemId, engine::Object* sender);
    virtual void useMaterialsFromBarn(int itemId, engine::Object* sender);
    virtual void useMaterialsFromLabStore(int itemId, engine::Object* sender);
    virtual void craftMaterials(int itemId, engine::Object* sender);
    virtual void buyMaterials(engine::Object* sender);
    virtual void askMaterialsFromNeighbor(int itemId, engine::Object* sender);
    // Takes no sender, unlike the other methods of this group. The item id comes before the count,
    // and the compiler can't notice a swap of two ints.
    virtual void sendBuyMaterialsRequest(int itemId, int count);

    // Meeting the number is enough and a surplus does no harm: with 5 required, 5 or 7 obtained is
    // complete and 4 is not. A condition that requires 0 is complete from the start. It can't be
    // const because both getters are not.
    bool isCompleted() { return getObtainedCountInt() >= getRequiredCountInt(); }
    // Gives kPropertyInvaild until a price type has been set, so check for that before using it as
    // a currency.
    USER_PROPERTY_TYPE getPriceType() const { return m_priceType; }
    /// What it costs to skip the condition.
    int getTotalSkipRcCount();
    // The two flags stand side by side and have the same type, so keep their order in mind at each
    // call: coins first, then tradeCurrency.
    void playDeductPropertyAnimation(int amount, engine::Node* item, bool coins, bool tradeCurrency);
    void hideMenu();
    void updateCountLabel();
    void updateLabelsAndButtons(int itemId);
    /// Material was put into the object at this place.
    void onUseGiftToGear(const std::string& itemId, int count, int x, int y, int buildingItemId);

    void onEnter() override;
    void onExit() override;

    // These three and showTapTipsLayer() are defined in IncompleteLevelUpUICellTips.cpp, the other
    // out-of-line methods in IncompleteLevelUpUICell.cpp.
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void showTapTipsLayer(const engine::Point& point, int itemId);

protected:
    void createCellAppropriateButtons(int itemId, engine::Node* background);
    void addIcon();
    void addItemLabel();
    void addProgressBar();
    void confirmToBuy(int itemId);
    void skipConsumingCoins();

    // Buttons

    void buy(engine::Object* sender);
    void invite(engine::Object* sender);
    void craft(engine::Object* sender);
    void onUseFromGiftbox(engine::Object* sender);
    void onUseFromBarn(engine::Object* sender);
    void onUseFromLabStore(engine::Object* sender);
    void collectMachineTrade(engine::Object* sender);
    void tradeForCoins(engine::Object* sender);
    void trySkipConsumingCoins(engine::Object* sender);
    void gotoToBarn(engine::Object* sender);
    void useConis(engine::Object* sender);

    // Held by value, so the cell does not depend on the life of the reference passed to the
    // constructor. This also needs the full type, not just a declaration.
    UpgradeCond m_condition;
    int m_produceChildId = 0; ///< for a product of a base that names no item
    // Weak and not Ref, as with the panel: a cell must not keep alive the object or the panel it
    // belongs to.
    engine::Weak<AreaBase> m_area;
    engine::Weak<IncompleteLevelUpUI> m_panel;
    engine::Weak<engine::Sprite> m_background;
    engine::Weak<IconNode> m_icon;
    engine::Weak<engine::Object> m_pendingSender; ///< waits for the player's confirmation
    USER_PROPERTY_TYPE m_priceType = kPropertyInvaild;
    // Starts false, so a new cell counts as not yet confirmed.
    bool m_isPurchaseConfirmed = false;
};
