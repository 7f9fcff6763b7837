/*
 * Fills a bubble from the layout roadInfo.ccbi with the data of one store item. init looks up the
 * item, loads the layout, writes the captions and shows the icon of the currency it costs. Once in
 * the scene the bubble listens for touches, and the first one removes it.
 */
#include "Game/Farm/Map/Roads/HUDRoadsPopTip.h"

#include "Engine/Input/Touches.h"
#include "Engine/Text/Label.h"
#include "Framework/UI/CLayoutManager.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/StoreData.h"
#include "Game/Common/USER_PROPERTY_TYPE.h"
#include "Game/Goods/Shop/CShopController.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Text/Captions.h"

namespace
{
/// Nodes of the layout.
namespace Tag
{
// These numbers have to match the tags given to the nodes in roadInfo.ccbi.
constexpr int body = 0;
constexpr int name = 3;
constexpr int gem = 6;
constexpr int coin = 7;
constexpr int price = 8;
constexpr int hint = 9;
constexpr int limit = 11;
constexpr int ticket = 12;
}

CFontManager::fontConfig fontOf(int size, const engine::Color3B& color, bool isNumber)
{
    CFontManager* const fonts = CFontManager::shareFontManager();
    CFontManager::fontConfig font = isNumber ? fonts->getStatNumberFont(size) : fonts->getItemNameFont(size);
    // Replaces the size that came with the font by the one getFontSize gives for the requested
    // size.
    font.size = fonts->getFontSize(static_cast<float>(size));
    font.color = color;
    return font;
}
}

HUDRoadsPopTip* HUDRoadsPopTip::create(int itemId)
{
    return engine::make<HUDRoadsPopTip>(itemId);
}

bool HUDRoadsPopTip::init(int itemId)
{
    const StoreData* const item = GlobalData::instance()->getStoreData(itemId);
    // An unknown item leaves the root null, so init fails before it adds anything.
    m_root = Node::init() && item ? getApp()->getLayoutManager()->loadCCBILayout("roadInfo.ccbi", this, nullptr, true)
                                  : nullptr;
    Node* const body = m_root ? m_root->childByTag(Tag::body) : nullptr;
    if (!body)
        return false;
    m_root->setPosition(0, 0);
    // Starting from nothing, the bubble springs open in 0.3 seconds.
    m_root->setScale(0);
    m_root->runAction(engine::Ease::create(engine::ScaleTo::create(0.3f, 1), engine::Curve::BackOut));
    addChild(m_root);

    constexpr engine::Color3B brown{153, 51, 0};
    constexpr engine::Color3B green{0, 102, 0};
    addCaption(body->childByTag(Tag::name), item->getName(), fontOf(13, brown, false));

    const auto [price, currency] = controllers()->getShopController()->getItemPrice(itemId);
    // A free item shows the coin whatever its currency. With a price of 5 in kPropertyRc only the
    // gem shows; a price in a currency not listed here shows no icon.
    const std::pair<int, bool> icons[] = {{Tag::gem, price > 0 && currency == kPropertyRc},
                                          {Tag::coin, price < 1 || currency == kPropertyCoins},
                                          {Tag::ticket, price > 0 && currency == kPropertyTradeCurrency}};
    for (const auto& [tag, isShown] : icons)
        if (Node* const icon = body->childByTag(tag))
            icon->setVisible(isShown);
    // Used twice: as a bare number and inside the sentence of the hint.
    const int limit = item->getIntValue("landscape_limit");
    const CFontManager::fontConfig numbers = fontOf(12, green, true);
    addCaption(body->childByTag(Tag::price),
               price < 1 ? std::string(Zentik::localized("lab_skill_reset_free")) : std::to_string(price), numbers,
               engine::HorizontalAlignment::Left);
    addCaption(body->childByTag(Tag::limit), std::to_string(limit), numbers, engine::HorizontalAlignment::Left);
    addCaption(body->childByTag(Tag::hint),
               getApp()->getLocalizationManager()->getStringWithInt("landscape_point_limitation", limit),
               fontOf(12, brown, false), engine::HorizontalAlignment::Left);
    return true;
}

void HUDRoadsPopTip::onEnter()
{
    Node::onEnter();
    startTouches(this, true);
}

void HUDRoadsPopTip::onExit()
{
    stopTouches(this);
    Node::onExit();
}

// Closes as soon as a finger goes down, wherever that is, since the location is not looked at.
// Nothing of the bubble is used after removeFromParent, which may destroy it.
bool HUDRoadsPopTip::ccTouchBegan(engine::Touch*, engine::Event*)
{
    removeFromParent();
    return true;
}
