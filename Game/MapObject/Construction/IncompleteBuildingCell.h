/*
 * Declares a scene node that pairs one upgrade condition with the handlers for meeting it. It is
 * also a touch delegate, an alert window delegate and a holder of slots, so input reaches it as
 * touches, window clicks, button callbacks and signals. Progress is read through two virtual
 * counts, and the cell counts as done when the obtained one reaches the required one.
 */
#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Input/TouchDelegate.h"
#include "Engine/Scene/Node.h"
#include "Game/Common/USER_PROPERTY_TYPE.h"
#include "Game/MapObject/UpgradeMaterials.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"

#include <string>

// Forward declarations are enough because the class uses these three only through pointers; a
// source file that reaches into them needs their headers.
class AreaBase;
class IncompleteBuilding;
class StoreData;

/// One material of the construction panel, and the ways to get it.
class IncompleteBuildingCell : public engine::Node,
                               public engine::TouchDelegate,
                               public QMAlertWindowDelegate,
                               public engine::has_slots
{
public:
    /// Object and panel live longer.
    IncompleteBuildingCell(const UpgradeCond& condition, AreaBase* object, IncompleteBuilding* panel);
    ~IncompleteBuildingCell() override;

    // The counts are virtual, so a subclass can take them from elsewhere and isCompleted follows
    // without being changed.
    virtual int getRequiredCountInt();
    virtual int getObtainedCountInt();
    virtual void setObtainedCountInt(int count);
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;
    virtual bool canSkipByRc();

    // Having more than needed also counts: with 5 required, 4 gives false, while 5 and 6 give
    // true. Nothing is cached, so the answer follows the counts at once.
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
    void addIconImage();
    void createCellAppropriateButtons(int itemId, engine::Node* background);
    void addInfoIcon();
    void updateLabelsAndButtons(int itemId);
    void confirmToBuy(StoreData* item);
    void showTapTipsLayer(const engine::Point& point, int itemId);
    void showAnimatedLabel(const char* text, engine::Node* node);

    // Buttons

    void buy(engine::Object* sender);
    void onUseFormGiftbox(engine::Object* sender);
    void onUseFromBarn(engine::Object* sender);
    void invite(engine::Object* sender);
    void craft(engine::Object* sender);
    void sendFreeGift(engine::Object* sender);
    void sendSpecialGift(engine::Object* sender);
    void sendCustomGift(engine::Object* sender);
    void onInfoClicked(engine::Object* sender);

    // Held by value, so the cell doesn't need the caller's condition to stay alive.
    UpgradeCond m_condition;
    // Marks the price type as not set; code that reads getPriceType has to allow for this value.
    USER_PROPERTY_TYPE m_priceType = kPropertyInvaild;
    // There is room for one callback, so a second setBuildCompleteFunc replaces the first.
    engine::Callback<int> m_buildCompleteFunc;
};
