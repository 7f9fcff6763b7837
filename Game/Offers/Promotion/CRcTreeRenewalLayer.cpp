/*
 * Builds the panel that sells more collecting times and takes it through its animations. init puts
 * up the mask, loads the layout and fills a horizontal scroll view with one item layer for each
 * pack in the promotion controller's setting. onEnter then plays "open", whose end starts "idle";
 * a close request plays "close", and its end makes GameScene take the panel away. The layer is the
 * animation delegate just from onEnter to onExit.
 */
#include "Game/Offers/Promotion/CRcTreeRenewalLayer.h"

#include "Engine/Scroll/ScrollView.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Offers/Promotion/CPromotionController.h"
#include "Game/Offers/Promotion/CRcTreeRenewalItemLayer.h"
#include "Game/UI/Panel/PanelLayout.h"
#include "Game/UI/Text/Captions.h"

#include <string_view>

using engine::Node;

CRcTreeRenewalLayer::~CRcTreeRenewalLayer() = default;

CRcTreeRenewalLayer* CRcTreeRenewalLayer::create()
{
    return engine::make<CRcTreeRenewalLayer>();
}

bool CRcTreeRenewalLayer::init()
{
    if (!CBaseLayer::init())
        return false;
    addMask();
    getMask()->setIsCloseButtonEnabled(false);
    // Loading the layout fills m_nodes and m_animations, so the title and the packs can only be
    // added after it.
    if (!addPanelLayout(*this, "rc_CowRenewal_0.ccbi", m_animations))
        return false;
    initTitle();
    return initRenewalView();
}

void CRcTreeRenewalLayer::initTitle()
{
    addGreenTitle(m_nodes.get("content0"), Zentik::localized("rc_tree_renewal_title"), 18);
}

bool CRcTreeRenewalLayer::initRenewalView()
{
    const RcTreeSetting* const setting = controllers()->getPromotionController()->getRcTreeSetting();
    Node* const content = m_nodes.get("content");
    if (!setting || !content)
        return false;
    // A setting without packs is no failure, and the panel opens with its title alone. A missing
    // setting or content node does make init fail.
    if (setting->getRenew().empty())
        return true;

    const engine::Size& size = content->getContentSize();
    engine::ScrollView* const view = engine::ScrollView::create(size);
    view->setDirection(engine::ScrollDirection::Horizontal);
    view->setAnchorPoint({0, 0});
    view->setPosition(0, 0);
    view->setClippingToBounds(true);
    view->setBounceable(false);
    content->addChild(view);
    // Each item starts where the one before it ends: widths of 100, 100 and 120 give the positions
    // 0, 100 and 200 and a content width of 320.
    float width = 0;
    for (const auto& [storeId, times] : setting->getRenew())
    {
        CRcTreeRenewalItemLayer* const item = CRcTreeRenewalItemLayer::create(storeId, times, this);
        if (!item)
            return false;
        item->setPosition(width, 0);
        view->addChild(item);
        width += item->getContentSize().width;
    }
    view->setContentSize({width, size.height});
    return true;
}

// The layout

bool CRcTreeRenewalLayer::onAssignCCBMemberVariable(engine::Object* target, const char* name, Node* node)
{
    return target == this && m_nodes.assign(name, node);
}

engine::MenuHandler CRcTreeRenewalLayer::onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name)
{
    // The string_view makes this compare characters; == on two char pointers would compare
    // addresses.
    if (target == this && name == std::string_view("onRcTreeRenewalLayerClose"))
        return {this, &CRcTreeRenewalLayer::onRcTreeRenewalLayerClose};
    return {};
}

engine::ControlHandler CRcTreeRenewalLayer::onResolveCCBCCControlSelector(engine::Object*, const char*)
{
    return {};
}

// Coming and going

void CRcTreeRenewalLayer::onEnter()
{
    CBaseLayer::onEnter();
    m_animations->setDelegate(this);
    m_animations->runAnimationsForSequenceNamed("open");
}

void CRcTreeRenewalLayer::onExit()
{
    // Taken back before the layer leaves the scene, so that a sequence that ends later doesn't
    // call into it.
    m_animations->setDelegate(nullptr);
    CBaseLayer::onExit();
}

void CRcTreeRenewalLayer::completedAnimationSequenceNamed(const char* name)
{
    if (name == std::string_view("open"))
        m_animations->runAnimationsForSequenceNamed("idle");
    else if (name == std::string_view("close"))
        GameScene::sharedInstance()->closeRcTreeRenewalLayer();
}

void CRcTreeRenewalLayer::onRcTreeRenewalLayerClose(engine::Object*)
{
    // A second tap, or the back button, would start the closing animation again. The flag isn't
    // reset, so a panel can be closed once.
    if (m_isClosing)
        return;
    m_isClosing = true;
    m_animations->runAnimationsForSequenceNamed("close");
}

bool CRcTreeRenewalLayer::respondToBackBtn()
{
    onRcTreeRenewalLayerClose(nullptr);
    return true;
}
