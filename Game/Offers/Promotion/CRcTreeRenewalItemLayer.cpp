/*
 * Shows one renewal pack of the tree as a row with title, number of harvests, price, icon and buy
 * button. Loading the layout calls back into the row, which files the named nodes in m_nodes and
 * connects the button; the steps that add text and icon then find their places there. While the
 * row is on stage it listens for downloaded images and swaps in its own icon. A tap on the button
 * goes to the shop only after checks for scrolling and for open orders.
 */
#include "Game/Offers/Promotion/CRcTreeRenewalItemLayer.h"

#include "Engine/Menu/MenuItem.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/UI/CLayoutManager.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Goods/Barn/ShopData.h"
#include "Game/Goods/Shop/CShopController.h"
#include "Game/Offers/Payment/QMSToraviService.h"
#include "Game/Offers/Promotion/CPromotionController.h"
#include "Game/Offers/Promotion/CRcTreeRenewalLayer.h"
#include "Game/Offers/Promotion/PromotionParts.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/Captions.h"

#include <cstdlib>
#include <string_view>

using engine::Label;
using engine::Node;
using engine::Size;

namespace
{
ShopData* getPack(int id, const char* kind)
{
    return controllers()->getShopController()->getShopDataForType(id, kind);
}
}

CRcTreeRenewalItemLayer* CRcTreeRenewalItemLayer::create(int iapId, int count, CRcTreeRenewalLayer* panel)
{
    auto* const item = new CRcTreeRenewalItemLayer;
    // The values must be set before init runs, because init already draws the count, the price and
    // the icon from them.
    item->setIapId(iapId);
    item->setRenewalCount(count);
    item->setRcTreeRenewalLayer(panel);
    return engine::autoreleased(item, item->init());
}

void CRcTreeRenewalItemLayer::setRcTreeRenewalLayer(CRcTreeRenewalLayer* panel)
{
    m_panel = panel;
}

CRcTreeRenewalItemLayer::~CRcTreeRenewalItemLayer() = default;

bool CRcTreeRenewalItemLayer::init()
{
    if (!Layer::init())
        return false;
    // Passing this as the owner makes the loader call onAssignCCBMemberVariable and the resolve
    // methods below, so m_nodes is filled only once this returns. The add steps must come after
    // it.
    Node* const layout = getApp()->getLayoutManager()->loadCCBILayout("rc_CowRenewal_1.ccbi", this, nullptr, true);
    if (!layout)
        return false;
    // The row takes the size of its layout, and the layout sits with its lower left corner at the
    // origin, so the two cover the same area.
    setContentSize(layout->getContentSize());
    layout->setAnchorPoint({0, 0});
    layout->setPosition(0, 0);
    addChild(layout);
    addTitle();
    addCount();
    addPrice();
    setItemIcon(getApp()->getResourceManager()->loadResourceForItemIcon(m_iapId));
    return true;
}

void CRcTreeRenewalItemLayer::addTitle()
{
    addCaption(m_nodes.get("title"), getOfferText("rc_tree_renewal_collect", std::to_string(m_renewalCount)),
               CFontManager::shareFontManager()->getItemNameFont(12));
}

/// White over black.
void CRcTreeRenewalItemLayer::addCount()
{
    // A layout without this node simply shows no count; the icon and the price handle a missing
    // node in the same way.
    Node* const area = m_nodes.get("subTitle");
    if (!area)
        return;
    const Size& size = area->getContentSize();
    const float offset = getApp()->getGraphicsContext()->adjustedScale(1);
    const auto add = [&](const engine::Color3B& color, float x, float y)
    {
        Label* const label = makePromotionText(std::to_string(m_renewalCount),
                                               CFontManager::shareFontManager()->getSubStatNumberFont().fontFile, 20,
                                               2 * size.width, color);
        label->setPosition(size.width / 2 + x, size.height / 2 + y);
        area->addChild(label);
    };
    // The order matters: black is added first at the centre, then white on top, moved left and up,
    // which leaves a black edge at the lower right.
    add({0, 0, 0}, 0, 0);
    add({255, 255, 255}, -offset, offset);
    area->setZOrder(1);
}

std::string CRcTreeRenewalItemLayer::getCurrencyPrice()
{
    // The renewal kind has precedence, and "coins" is tried only if the shop has no such pack.
    // With neither, the price is empty and addPrice leaves the button without text.
    const ShopData* pack = getPack(m_iapId, "rctree_renew");
    if (!pack)
        pack = getPack(m_iapId, "coins");
    return pack ? pack->getCurrencyPrice() : "";
}

void CRcTreeRenewalItemLayer::addPrice()
{
    auto* const button = m_nodes.get<engine::MenuItemSprite>("menuItemBuy");
    const std::string price = getCurrencyPrice();
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(13);
    if (button && !price.empty())
        menuItemAddFontAndSelected(price.c_str(), font.fontFile, font.size, button, true, false);
}

// The icon

void CRcTreeRenewalItemLayer::setItemIcon(const char* path)
{
    Node* const area = m_nodes.get("icon");
    if (!area)
        return;
    // Used twice: by init with whatever the resource manager returns for the pack, and again when
    // a download for this row arrives.
    const Size& size = area->getContentSize();
    placePromotionPicture(area, path, size, {size.width / 2, size.height / 2}, 0);
}

void CRcTreeRenewalItemLayer::internetImageReady(const char* path, const char* name, const char*)
{
    // Each row on stage hears of each download, so the number at the start of the name picks out
    // its own: "1203.png" fits pack 1203. The test for null has to come before atoi.
    if (name && std::atoi(name) == m_iapId)
        setItemIcon(path);
}

void CRcTreeRenewalItemLayer::onEnter()
{
    Layer::onEnter();
    // Connected only while the row is on stage. onExit disconnects before the base class takes
    // over, so no later download calls a row that has left.
    getApp()->getEventCenter()->imageResourceDownloaded.connect(this, &CRcTreeRenewalItemLayer::internetImageReady);
}

void CRcTreeRenewalItemLayer::onExit()
{
    getApp()->getEventCenter()->imageResourceDownloaded.disconnect(this);
    Layer::onExit();
}

// The layout

bool CRcTreeRenewalItemLayer::onAssignCCBMemberVariable(engine::Object* target, const char* name, Node* node)
{
    // Names meant for another owner are turned down, and so is a name that m_nodes does not
    // accept.
    return target == this && m_nodes.assign(name, node);
}

engine::MenuHandler CRcTreeRenewalItemLayer::onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name)
{
    if (target == this && name == std::string_view("onBuyRenewalItem"))
        return {this, &CRcTreeRenewalItemLayer::onBuyRenewalItem};
    return {};
}

engine::ControlHandler CRcTreeRenewalItemLayer::onResolveCCBCCControlSelector(engine::Object*, const char*)
{
    return {};
}

void CRcTreeRenewalItemLayer::onBuyRenewalItem(engine::Object*)
{
    // A touch that moved the list was meant for scrolling and must not buy. After that, an open
    // order for any renewal pack of the tree stops the purchase, not just one for this row's pack;
    // without a setting there are no packs to ask about.
    if (QMUtils::isParentScrollLayerMoved(this))
        return;
    // A second renewal would only take the place of the first.
    if (const RcTreeSetting* const tree = controllers()->getPromotionController()->getRcTreeSetting())
        for (const auto& [pack, harvests] : tree->getRenew())
            if (QMSToraviService::getInstance()->tellOfOpenOrder(pack))
                return;
    // With no renewal pack under this id in the shop, the tap does nothing.
    if (ShopData* const pack = getPack(m_iapId, "rctree_renew"))
        GameUtil::buyProduct(pack);
}
