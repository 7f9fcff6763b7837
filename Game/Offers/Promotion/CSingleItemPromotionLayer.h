/*
 * Declares the panel that shows one item on offer. What it offers comes from a context handed in
 * through setContext, which the panel points to but doesn't own. Besides being a layer, it can
 * receive engine signals and the answers of alert windows. The protected steps each add one piece
 * of the display, and the time left is held as eight separate digits.
 */
#pragma once

#include "Engine/Base/Signal.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"
#include "Game/UI/Panel/CBaseLayer.h"

#include <array>

namespace engine
{
class Object;
}

class CSingleItemPromotionContext;
class QMAlertWindow;

/// Offers one item at a discount.
class CSingleItemPromotionLayer : public CBaseLayer, public engine::has_slots, public QMAlertWindowDelegate
{
public:
    CSingleItemPromotionLayer();
    ~CSingleItemPromotionLayer() override;
    bool init() override;
    void onEnter() override;
    void onExit() override;
    void close() override;
    void internetImageReady(const char* path, const char* name, const char* kind) override;
    bool respondToBackBtn() override;
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;
    virtual void onBuyButtonClicked();

    /// The offer lives longer than the panel.
    void setContext(CSingleItemPromotionContext* context) { m_context = context; }
    void setTipsBtnVisible(bool visible);
    void menuCallback(engine::Object* sender);

protected:
    void onTipsButtonClicked();
    void addTitle();
    void addDiscountInfoLabel();
    void addTimeTip();
    void addPriceLabel();
    void addTextOnBtn();
    void initTimeNode();
    void displayProduct();
    void initRemainTime();
    void updateRemainTime(float);
    void setItemPanelOpacity(float);
    void timeOver();

private:
    engine::Node* getPart(int tag) const;
    void showPicture(const char* path);
    void showDigits();

    CSingleItemPromotionContext* m_context; ///< not owned
    // Weak, so this doesn't keep the node alive; it may be gone by the time it is needed.
    engine::Weak<engine::Node> m_content;
    std::array<engine::Weak<engine::Node>, 8> m_digitBoxes;
    // With 1 day, 2 hours, 3 minutes and 4 seconds left, the digits are 0 1 0 2 0 3 0 4.
    std::array<int, 8> m_digits{}; ///< two each for days, hours, minutes and seconds
    bool m_hasEntered = false;
};
