#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Scene/Layer.h"
#include "Game/Goods/Shop/PayMethod.h"
#include "Game/Objects/Construction/MaterialCard.h"
#include "Game/Objects/UpgradeMaterials.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"

#include <string>

namespace engine
{
class Dictionary;
}

class AreaBase;
class IFeatureLevelupCallback;
class IncompleteLevelUpUI;
class StoreData;
enum class MaterialSource;

/// What the player still needs of an item, and what that costs at once.
struct MissingPieces
{
    int itemId;
    int count;
    PayMethod price;
};

/// One condition of a next level, and the ways to meet it: the card of the panels for upgrades and for constructions.
class IncompleteLevelUpUICell : public engine::Layer, public QMAlertWindowDelegate, public engine::has_slots
{
public:
    IncompleteLevelUpUICell(const UpgradeCond& condition, AreaBase* object, IncompleteLevelUpUI* panel);
    /// Empty: a derived cell fills it.
    IncompleteLevelUpUICell();
    ~IncompleteLevelUpUICell() override;

    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;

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
    virtual void sendBuyMaterialsRequest(int itemId, int count);

    bool isCompleted() { return getObtainedCountInt() >= getRequiredCountInt(); }
    USER_PROPERTY_TYPE getPriceType();
    /// What it costs to skip the condition.
    int getTotalSkipRcCount();
    /// Of an item.
    MissingPieces getMissingPieces();
    void playDeductPropertyAnimation(int amount, engine::Node* button, bool coins, bool tradeCurrency);
    void hideMenu();
    void updateCountLabel();
    void updateLabelsAndButtons();
    /// Material was put into the object at this place.
    void onUseGiftToGear(const std::string& itemId, int count, int x, int y, int buildingItemId);

    void onEnter() override;
    void onExit() override;

    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch*, engine::Event*) override {}
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void showTapTipsLayer(const engine::Point& point, int itemId);

protected:
    /// Builds the card and follows what is put in.
    void setUp(const UpgradeCond& condition, AreaBase* object, IncompleteLevelUpUI* panel);
    void createCellAppropriateButtons();
    virtual void addItemButtons(StoreData* item);
    /// A file in place of the usual card. Empty for none.
    virtual std::string getCardPicture() const;
    void addCoinsButtons();
    void addProgressBar();
    void addEventButtons();

    /// Null for a real building.
    IFeatureLevelupCallback* getCallback() const;
    bool isFeature() const;
    void saveUse(bool isSkipped);
    void updatePayButton(int coins);
    void askToUse(MaterialSource source, int itemId);
    /// Takes the item from there.
    virtual void use(MaterialSource source);
    void skipConsumingCoins();
    /// The obtained count, under the name by which a condition that takes no item keeps it.
    void setPaid();
    engine::Dictionary* makeTodo();

    // Buttons

    void buy(engine::Object* sender);
    void invite(engine::Object* sender);
    void craft(engine::Object* sender);
    void onUse(engine::Object* sender);
    void collectMachineTrade(engine::Object* sender);
    void tradeForCoins(engine::Object* sender);
    void trySkipConsumingCoins(engine::Object* sender);
    void gotoToBarn(engine::Object* sender);
    void useConis(engine::Object* sender);

    UpgradeCond m_condition;
    engine::Weak<AreaBase> m_area;
    engine::Weak<IncompleteLevelUpUI> m_panel;
    MaterialCard m_card;
    engine::Weak<engine::Node> m_pendingSender; ///< waits for the player's confirmation
    bool m_isPurchaseConfirmed = false;
    PayMethod m_price;   ///< of one piece, as the button shows it
    int m_skipPrice = 0; ///< of a condition without pieces, as the button shows it
};
