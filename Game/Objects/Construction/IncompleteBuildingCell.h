#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Input/TouchDelegate.h"
#include "Engine/Scene/Node.h"
#include "Game/Common/USER_PROPERTY_TYPE.h"
#include "Game/Objects/Construction/MaterialCard.h"
#include "Game/Objects/UpgradeMaterials.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"

#include <string>

class AreaBase;
class IncompleteBuilding;
class PlayerData;
class StoreData;
enum class MaterialSource;

/// One material of the construction panel, and the ways to get it.
class IncompleteBuildingCell : public engine::Node,
                               public engine::TouchDelegate,
                               public QMAlertWindowDelegate,
                               public engine::has_slots
{
public:
    IncompleteBuildingCell(const UpgradeCond& condition, AreaBase* object, IncompleteBuilding* panel);
    ~IncompleteBuildingCell() override;

    virtual int getRequiredCountInt();
    virtual int getObtainedCountInt();
    virtual void setObtainedCountInt(int count);
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;
    virtual bool canSkipByRc();

    bool isCompleted() { return getObtainedCountInt() >= getRequiredCountInt(); }
    USER_PROPERTY_TYPE getPriceType() const { return m_priceType; }
    /// What the missing pieces cost.
    int getTotalSkipRcCount();
    /// Called with the object's item id when it is finished.
    void setBuildCompleteFunc(const engine::Callback<int>& function) { m_buildCompleteFunc = function; }
    /// Material was put into the object at this place.
    void onUseGiftToGear(const std::string& itemId, int count, int x, int y, int buildingItemId);

    void onEnter() override;
    void onExit() override;

private:
    void createCellAppropriateButtons();
    void addOwnButtons(StoreData* item);
    void addSendButton(StoreData* item);
    void addInfoIcon();
    void updateLabelsAndButtons();
    void useMaterial(MaterialSource source);
    void showTapTipsLayer(const engine::Point& point, int itemId);
    /// A reason not to send a gift.
    void showAnimatedLabel(const char* text, engine::Node* button);
    /// The player is told when not.
    bool isCloseEnough(const PlayerData* neighbour, engine::Node* button);

    // Buttons

    void buy(engine::Object* sender);
    void onUse(engine::Object* sender);
    void invite(engine::Object* sender);
    void craft(engine::Object* sender);
    void sendFreeGift(engine::Object* sender);
    void sendSpecialGift(engine::Object* sender);
    void sendCustomGift(engine::Object* sender);
    void onInfoClicked(engine::Object* sender);

    UpgradeCond m_condition;
    engine::Weak<AreaBase> m_area;
    engine::Weak<IncompleteBuilding> m_panel;
    MaterialCard m_card;
    USER_PROPERTY_TYPE m_priceType = kPropertyInvaild;
    bool m_hasPrice = false;
    bool m_touchMoved = false;
    bool m_isPurchaseConfirmed = false;
    int m_specialGiftLevel = 0; ///< of friendship
    int m_specialGiftValue = 0;
    engine::Callback<int> m_buildCompleteFunc;
};
