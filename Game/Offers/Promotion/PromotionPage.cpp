/*
 * Holds what the pages of the promotion panel share: the nodes they draw into, the telling of
 * prices to a script, the question to the player and the purchase event. initWithRootNode() has to
 * come first, since it stores the root, the parent and the way the panel opened, which the other
 * methods read.
 */
#include "Game/Offers/Promotion/PromotionPage.h"

#include "Engine/Text/Label.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Goods/Barn/ShopData.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/UI/Alert/QMAlertWindow.h"

// Resets the price labels, so a subclass has to look up its own after calling this. A null root
// gives false.
bool PromotionPage::initWithRootNode(engine::Node* root, engine::Node* parent, bool autoPop)
{
    m_root = root;
    m_parent = parent;
    m_autoPop = autoPop;
    m_newPrice = nullptr;
    m_oldPrice = nullptr;
    return root;
}

engine::Node* PromotionPage::getPart(int tag) const
{
    return m_root ? m_root->childByTag(tag) : nullptr;
}

void PromotionPage::setVisible(bool visible)
{
    if (!m_root)
        return;
    m_root->setVisible(visible);
    if (visible)
        tellPrice();
}

// Does nothing without a pack to show, so the script's handler never gets a null pack.
void PromotionPage::tellPrice()
{
    if (ShopData* const pack = getShownPack())
        GameUtil::callScriptHandleUtil(m_priceUpdateHandle.getId(), pack->getCurrencyPrice().c_str(), pack);
}

void PromotionPage::preEntry()
{
    // The panel may have gone without a word the last time.
    preClose();
    // Runs after the disconnect above, so a repeated preEntry() still leaves one connection and a
    // picture is handled once.
    getApp()->getEventCenter()->imageResourceDownloaded.connect(this, &PromotionPage::internetImageReady);
}

void PromotionPage::preClose()
{
    getApp()->getEventCenter()->imageResourceDownloaded.disconnect(this);
}

void PromotionPage::setNewPrice(const char* text)
{
    if (text && m_newPrice)
        m_newPrice->setString(text);
}

void PromotionPage::setOldPrice(const char* text)
{
    if (text && m_oldPrice)
        m_oldPrice->setString(text);
}

void PromotionPage::ask(const std::string& message)
{
    constexpr int zOrder = 20;
    constexpr int tag = 1;
    if (!m_parent)
        return;
    QMAlertWindow* const window =
        QMAlertWindow::create(message.c_str(), this, Zentik::localized("OK"), Zentik::localized("cancel"));
    window->showIcon(IconType_RC);
    m_parent->addChild(window, zOrder, tag);
}

// The auto-pop flag goes out as the text "True" or "False", like if_first, not as a boolean.
void PromotionPage::reportPurchase(const char* type) const
{
    QMGameStateController::instance()->addBIEvent("pre_pay",
                                                  actionParameters({{"action", "pay_3"},
                                                                    {"if_first", "False"},
                                                                    {"type", type},
                                                                    {"if_auto_pop", m_autoPop ? "True" : "False"}}));
}
