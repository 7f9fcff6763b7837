#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Engine/Scene/Layer.h"
#include "Engine/Script/ScriptHandler.h"
#include "Game/Common/BackKey/CActionToSysBar.h"
#include "Game/Goods/Barn/StorePanelLayerDelegate.h"

#include <vector>

class CGiftSlider;
class ProduceData;
class StoreCell;
class StoreCellMini;

namespace engine
{
class Label;
class MenuItemSprite;
}

/// Bubble beside a barn cell to choose how many to sell. The caller registers it as "StoreSelectPanel" with the scene,
/// so that there is one at most.
class StoreSelectPanel : public engine::Layer,
                         public engine::SelectorResolver,
                         public engine::MemberAssigner,
                         public engine::AnimationDelegate,
                         public CActionToSysBar,
                         public engine::has_slots
{
public:
    /// Backing out restores the count of the opening, or none with startFromZero.
    static StoreSelectPanel* create(ProduceData* goods, int max, int min, int current, bool startFromZero);

    StoreSelectPanel();
    ~StoreSelectPanel() override;

    bool init() override;
    void onEnter() override;
    void onExit() override;
    using engine::Layer::setPosition;
    /// The place that the bubble's arrow points at.
    void setPosition(const engine::Point& point) override;
    void closeThis();
    void close();
    bool respondToBackBtn() override;

    /// A compact cell hears of each count, and of a sale.
    void setDelegate(StoreCellMini* cell);
    /// Hears of a sale only.
    void setBigStoreCellDelegate(StorePanelLayerDelegate* cell) { m_bigCellDelegate = cell; }
    /// The list shows the goods in another cell now.
    void moveToCell(StoreCell* cell);
    /// A script function that gets item and count of a sale.
    void setScriptCallback(int handler);

    virtual ProduceData* getProduceData() { return m_produceData.get(); }
    virtual void setProduceData(ProduceData* goods);
    virtual int getItemID() { return m_itemId; }
    virtual void setItemID(int id) { m_itemId = id; }
    virtual int getUnitPrice() { return m_unitPrice; }
    virtual void setUnitPrice(int coins) { m_unitPrice = coins; }
    void setMaxValue(int max);
    void setMinValue(int min);
    void setCurValue(int value, bool startFromZero);
    void setTitle(const char* title);
    /// The barn holds another count now.
    void updateAllNums();
    void hideAddMenuItem();
    void addArrowToSellButton();
    void setShowLeftArrow(bool left);
    bool isShowLeftArrow() const { return m_showLeftArrow; }

    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name) override;
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object*, const char*) override { return {}; }
    bool onAssignCCBMemberVariable(engine::Object*, const char*, engine::Node*) override { return false; }
    void completedAnimationSequenceNamed(const char* name) override;

protected:
    void onCloseButton(engine::Object* sender);
    void onButtonSell(engine::Object* sender);
    void onButtonAdd(engine::Object* sender);
    void onButtonChangeSelNum(engine::Object* sender);
    void internetImageReady(const char* path, const char* name, const char* group);
    void setIconImage(const char* path);
    void updatePrice();
    void updateLabelMax();
    void excuteScriptCallback(int itemId, int count);

private:
    void addCount();
    void addCaptions();
    /// The slider's value is the count now.
    void takeSliderValue();
    void updateSellButton();
    /// Tells the compact cell.
    void report(bool light);
    void showGuideArrow();

    engine::Ref<CGiftSlider> m_slider;
    engine::Ref<engine::AnimationManager> m_animationManager;
    engine::Weak<engine::Node> m_panelRoot;
    engine::Weak<engine::Label> m_priceLabel;
    engine::Weak<engine::Label> m_addCaption;
    engine::Weak<engine::MenuItemSprite> m_sellButton;
    engine::Weak<engine::MenuItemSprite> m_addButton;
    std::vector<engine::ScriptHandler> m_scriptCallbacks;
    engine::Weak<StoreCellMini> m_delegate;
    engine::Weak<StorePanelLayerDelegate> m_bigCellDelegate;
    engine::Ref<ProduceData> m_produceData;
    int m_itemId = 0;
    int m_unitPrice = 0; ///< coins
    int m_count = 0;
    int m_openingCount = 0;  ///< comes back when the player backs out
    int m_reportedCount = 0; ///< while dragging
    int m_moves = 0;         ///< of the knob: not every one is reported
    bool m_isChangedHere = false;
    bool m_isClosing = false;
    bool m_hasMoved = false; ///< in the present touch
    bool m_wantsGuideArrow = false;
    bool m_showLeftArrow = true;
};
