/*
 * Builds a small panel with a description and two buttons, each with an icon and a text, from one
 * shared layout. The base's init fetches the words and icon names through getters and puts them
 * into the tagged holders, and taps are passed on to onBtn1 or onBtn2 by the item's tag.
 * AddFBPanel supplies the getters for Facebook sharing. An empty name or text leaves its holder as
 * the layout made it.
 */
#include "Game/Players/Neighbours/Adding/AddPanelBase.h"

#include "Engine/Base/Array.h"
#include "Engine/Menu/MenuItem.h"
#include "Engine/Render/Sprite.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CLayoutManager.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Text/Captions.h"

#include <algorithm>

using engine::Node;
using engine::Size;

namespace
{
constexpr int containerTag = 1;

// Tags under the container, counting on from 4: the icons are 4 and 5, the description 6, the menu
// 7 and the texts 8 and 9. A new entry in between would shift those after it away from the layout.
enum Part : int
{
    PartIcon1 = 4,
    PartIcon2,
    PartDescription,
    PartMenu,
    PartText1,
    PartText2
};

enum Button : int
{
    Button1 = 2,
    Button2 = 3
};

void addIcon(Node* holder, const std::string& frame)
{
    if (!holder || frame.empty())
        return;
    engine::Sprite* const icon = getApp()->getTextureManager()->spriteWithFrameNameSafe(frame.c_str());
    const Size box = holder->getContentSize();
    const Size size = icon->getContentSize();
    // Fits the whole icon into its holder, enlarging small ones too: a 200 by 200 icon in a holder
    // of 100 by 50 gets 0.25 and shows as 50 by 50.
    icon->setScale(std::min(box.width / size.width, box.height / size.height));
    icon->setPosition(box.width / 2, box.height / 2);
    holder->addChild(icon);
}

void addText(Node* holder, const std::string& text, const CFontManager::fontConfig& font)
{
    if (!text.empty())
        addCaption(holder, text, font);
}
}

bool AddPanelBase::init()
{
    if (!Layer::init())
        return false;
    getApp()->getTextureManager()->loadTextureSheet("neighbourAddDock.plist");
    Node* const root = getApp()->getLayoutManager()->loadCCBILayout("neighbor4.ccbi", this, nullptr, true);
    Node* const container = root ? root->childByTag(containerTag) : nullptr;
    if (!container)
        return false;
    setContentSize(root->getContentSize());
    setAnchorPoint({0.5f, 0.5f});
    setIgnoreAnchor(false);
    container->setVisible(true);
    // The items of the menu get the same handler, which tells them apart by tag; children that are
    // not menu items are passed over.
    if (const Node* const menu = container->childByTag(PartMenu))
        for (engine::Object* const child : *menu->getChildren())
            if (auto* const item = dynamic_cast<engine::MenuItem*>(child))
                item->setTarget({this, &AddPanelBase::onMenuPressed});

    CFontManager& fonts = *CFontManager::shareFontManager();
    CFontManager::fontConfig font = fonts.getBodyTextFont(false);
    font.size = getApp()->getGraphicsContext()->adjustedFontSize(22);
    addText(container->childByTag(PartDescription), getDespText(), font);
    addIcon(container->childByTag(PartIcon1), getBtn1IconName());
    addIcon(container->childByTag(PartIcon2), getBtn2IconName());
    addText(container->childByTag(PartText1), getBtn1Text(), fonts.getButtonFont(13));
    addText(container->childByTag(PartText2), getBtn2Text(), fonts.getButtonFont(13));
    addChild(root);
    return true;
}

void AddPanelBase::onMenuPressed(engine::Object* sender)
{
    const auto* const item = dynamic_cast<Node*>(sender);
    if (item && item->getTag() == Button1)
        onBtn1();
    else if (item && item->getTag() == Button2)
        onBtn2();
}

std::string AddFBPanel::getBtn1IconName()
{
    return "neighbours_facebook1.png";
}

std::string AddFBPanel::getBtn2IconName()
{
    return "neighbours_facebook2.png";
}

std::string AddFBPanel::getBtn1Text()
{
    return Zentik::localized("button_messenger_facebook_share");
}

std::string AddFBPanel::getBtn2Text()
{
    return Zentik::localized("button_facebook_share_postwall");
}

std::string AddFBPanel::getDespText()
{
    return Zentik::localized("text_facebook_share");
}
