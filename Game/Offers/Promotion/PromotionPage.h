#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Scene/Node.h"
#include "Engine/Script/ScriptHandler.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"

#include <cstdint>
#include <string>

namespace engine
{
class Label;
}

class ShopData;

/// One kind of offer in the promotion panel. Scripts draw the panel, give each page a node to fill, and turn the pages.
/// Each page also has these, without an object:
///     getInstance()          the page, or null when there is nothing to offer
///     getLongestEndTime()    when the last of its offers ends, 0 for none
///     ifHasNoTimeLimited()   whether one of them never ends
class PromotionPage : public engine::Node, public engine::has_slots, public QMAlertWindowDelegate
{
public:
    /// Fills the root's children. The parent gets the questions to the player. False when there is nothing to show.
    virtual bool initWithRootNode(engine::Node* root, engine::Node* parent, bool autoPop);
    /// Shows the root, not the page itself, and tells the panel the store's price.
    void setVisible(bool visible) override;
    /// A function of a script that gets the store's price and the pack.
    void setPriceUpdateHandle(int handler) { m_priceUpdateHandle.reset(handler); }

    /// Between these two the page takes pictures as they are downloaded.
    virtual void preEntry();
    virtual void preClose();

    virtual std::string getTitleString() = 0;
    virtual bool isTimeLimited() = 0;
    /// Seconds.
    virtual int getTimeLeft() = 0;
    virtual bool isPurchaseTimesLimited() = 0;
    virtual int getPurchaseTimes() = 0;
    virtual void showDesiredItem(int) {}

    virtual std::string getPurchaseConfirmMsg() = 0;
    /// Asks first.
    virtual void buy() = 0;

    virtual void setNewPrice(const char* text);
    virtual void setOldPrice(const char* text);
    /// Null for none.
    engine::Label* getPriceLabelNode() { return m_newPrice.get(); }
    virtual void internetImageReady(const char*, const char*, const char*) {}

protected:
    /// The pack whose price the panel shows. Null for none.
    virtual ShopData* getShownPack() { return nullptr; }

    /// The panel's node, null once it has gone.
    engine::Node* getRoot() const { return m_root.get(); }
    engine::Node* getPart(int tag) const;
    void tellPrice();
    /// Its answer comes to clickedButtonAtIndex().
    void ask(const std::string& message);
    void reportPurchase(const char* type) const;

    engine::Weak<engine::Label> m_newPrice;
    engine::Weak<engine::Label> m_oldPrice;

private:
    engine::Weak<engine::Node> m_root;
    engine::Weak<engine::Node> m_parent;
    bool m_autoPop = false; ///< the panel came by itself
    engine::ScriptHandler m_priceUpdateHandle;
};
