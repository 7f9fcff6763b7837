/*
 * Shows the mystical gifts in a panel and merges them into the gift box when the player presses
 * OK. init() loads the layout, adds the button and texts, and places a CListView with this layer
 * as its delegate. When the list enters the stage, it asks the layer for item sizes, count and
 * cells, and each cell finds its gift through the tag that the list gives it. The gifts themselves
 * stay in CGiftService, which is also where the merge happens.
 */
#include "Game/Goods/GiftBox/CMysticalGiftLayer.h"

#include "Engine/Base/Array.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CLayoutManager.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Goods/GiftBox/CMysticalGiftCell.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Widget/MenuItemLabelImage.h"

using engine::Node;
using engine::Size;

namespace
{
constexpr int menuTag = 0;
constexpr int okTag = 1;

Zentik::CGraphicsContext& graphics()
{
    return *getApp()->getGraphicsContext();
}

// Centres the text across the panel. The height is a fraction of the panel's, measured from the
// bottom, so 0.87 is near the top.
void addText(Node& panel, const char* text, const CFontManager::fontConfig& font, float height)
{
    const Size& size = panel.getContentSize();
    engine::Label* const label = engine::Label::create(text, font.fontFile, static_cast<float>(font.size));
    label->setColor(font.color);
    label->setPosition(0.5f * size.width, height * size.height);
    panel.addChild(label);
}
}

CMysticalGiftLayer* CMysticalGiftLayer::create()
{
    return engine::make<CMysticalGiftLayer>();
}

// If the panel can't be made, the caller still gets a scene, but an empty one.
engine::Scene* CMysticalGiftLayer::scene()
{
    engine::Scene* const scene = engine::Scene::create();
    if (CMysticalGiftLayer* const panel = create())
        scene->addChild(panel);
    return scene;
}

bool CMysticalGiftLayer::init()
{
    if (!CBaseLayer::init())
        return false;
    setTouchEnabled(true);
    // The order of -1 puts the mask behind the panel, which is added at the default order.
    addChild(MaskLayer::create(), -1);
    // Buttons of the layout call the same handler as the OK button, which is why onMenuPressed()
    // checks the tag.
    Node* const panel =
        getApp()->getLayoutManager()->loadCCBLayout("GiftMystical.ccb", {this, &CMysticalGiftLayer::onMenuPressed});
    if (!panel)
        return false;
    panel->setPosition(getContentSize().width / 2, getContentSize().height / 2);
    addChild(panel);
    setPanel(panel);

    const Size& size = panel->getContentSize();
    CFontManager* const fonts = CFontManager::shareFontManager();
    // The OK button needs the layout's menu as its parent. If no child has this tag, the button is
    // left out and the rest is still built.
    if (Node* const menu = panel->childByTag(menuTag))
    {
        // Makes a new sprite on each call, because the button takes two and a node can have only
        // one parent.
        const auto picture = [] { return getApp()->getTextureManager()->spriteWithFrameNameSafe("button_green4.png"); };
        const CFontManager::fontConfig font = fonts->getButtonFont(13);
        MenuItemLabelImage* const ok =
            MenuItemLabelImage::create(Zentik::localized("OK"), font.fontFile, static_cast<float>(font.size), picture(),
                                       picture(), {this, &CMysticalGiftLayer::onMenuPressed});
        ok->setPosition(0.5f * size.width, 0.065f * size.height);
        menu->addChild(ok, 0, okTag);
    }
    addText(*panel, Zentik::localized("giftbox_mystery_title"), fonts->getTabTitleFont(13), 0.87f);
    addText(*panel,
            getApp()->getLocalizationManager()->getStringWithInt("giftbox_mystery_content",
                                                                 CGiftService::instance()->getCountMysticalWillOpen()),
            fonts->getBodyTextFont(false), 0.79f);

    const auto scaled = [](float length) { return graphics().adjustedScale(length); };
    // Origin and size in design units. Off the iPad, at a scale of 1, the width of 324 holds 3
    // cells of 108, and the height of 184 shows nearly 2 rows of 94.
    CListView* const list = CListView::node({{scaled(78), scaled(45)}, {scaled(324), scaled(184)}});
    // The list keeps a plain pointer to this layer, so it must not outlive it. Set before the list
    // enters, since update() does nothing without a delegate.
    list->setListViewDelegate(this);
    panel->addChild(list);
    return true;
}

void CMysticalGiftLayer::onMenuPressed(engine::Object* sender)
{
    playClick();
    // Other buttons only make the click sound. Senders must be nodes, as the cast isn't checked.
    if (static_cast<Node*>(sender)->getTag() != okTag)
        return;
    CGiftService::instance()->mergeMysticalGifts();
    // Comes last, since leaving the parent can free this layer.
    removeFromParent();
}

// Together with the list's width this decides the number of columns. The iPad has a fixed size,
// and other devices scale theirs.
int CMysticalGiftLayer::getItemWidth() const
{
    const bool isPad = graphics().getResolutionType() == Zentik::ResolutionTypeiPad;
    return isPad ? 206 : static_cast<int>(graphics().adjustedScale(108));
}

int CMysticalGiftLayer::getItemHeight() const
{
    const bool isPad = graphics().getResolutionType() == Zentik::ResolutionTypeiPad;
    return isPad ? 188 : static_cast<int>(graphics().adjustedScale(94));
}

int CMysticalGiftLayer::getItemCount() const
{
    return CGiftService::instance()->getMysticalGiftList()->count();
}

// The index isn't needed: the list sets it as the cell's tag, and the cell reads its gift from
// that on entering.
Node* CMysticalGiftLayer::getItemAtIndex(int)
{
    return CMysticalGiftCell::create();
}
