/*
 * Declares one entry of the renewal panel, a layer made from a store id and a number of times. Its
 * layout hands over nodes and asks for button handlers by name, through the assigner and resolver
 * interfaces. CRcTreeRenewalLayer creates one for each pack in its setting and sets them side by
 * side in a scroll view.
 */
#pragma once

#include "Engine/Base/Callback.h"
#include "Engine/Base/Signal.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Engine/Scene/Layer.h"
#include "Game/UI/Panel/LayoutMembers.h"

#include <string>

class CRcTreeRenewalLayer;

/// One pack of more times to collect.
class CRcTreeRenewalItemLayer : public engine::Layer,
                                public engine::has_slots,
                                public engine::MemberAssigner,
                                public engine::SelectorResolver
{
public:
    // The result may be null. The panel tests for that and then fails its own init.
    static CRcTreeRenewalItemLayer* create(int iapId, int count, CRcTreeRenewalLayer* panel);
    ~CRcTreeRenewalItemLayer() override;
    bool init() override;
    void onEnter() override;
    void onExit() override;

    virtual int getIapId() const { return m_iapId; }
    virtual void setIapId(int value) { m_iapId = value; }
    virtual int getRenewalCount() const { return m_renewalCount; }
    virtual void setRenewalCount(int value) { m_renewalCount = value; }
    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name) override;
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object* target, const char* name) override;

    void setRcTreeRenewalLayer(CRcTreeRenewalLayer* panel);
    /// As the store writes it. Empty for a pack that doesn't exist.
    std::string getCurrencyPrice();
    void onBuyRenewalItem(engine::Object* sender);
    void internetImageReady(const char* path, const char* name, const char* kind);

protected:
    void setItemIcon(const char* path);

private:
    void addTitle();
    void addCount();
    void addPrice();

    int m_iapId = 0;
    int m_renewalCount = 0;
    // Weak, since the panel holds its items through the scene tree; a strong reference back would
    // keep both alive in a circle.
    engine::Weak<CRcTreeRenewalLayer> m_panel;
    // The names are keys that must match those the layout gives its nodes.
    LayoutMembers m_nodes{"title", "subTitle", "icon", "menuItemBuy"};
};
