/*
 * Builds a panel from a layout, with a farmer beside it, a title and four lines of explanation.
 * The layout supplies the places, found by their tags, while the texts come from localization. The
 * button's callback is looked up by name through onResolveCCBCCMenuItemSelector, and a tap on the
 * button closes the panel.
 */
#include "Game/Players/Visit/NeighbourReminderLayer.h"

#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Scene/Director.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CLayoutManager.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/Captions.h"

#include <string_view>

using engine::Node;

namespace
{
enum Area : int
{
    AreaContent = 1,
    AreaMenu = 2,
    // The texts take the tags 11 to 14, so a fifth one would run into the title's 15.
    AreaDescription = 10, ///< and the number of the text
    AreaTitle = 15
};
// Serves both to find the button for its caption and to recognise it in menuCallback.
constexpr int okButton = 21;
constexpr int descriptions = 4;
constexpr const char* titleKey = "neighbour_guide_one";
}

NeighbourReminderLayer* NeighbourReminderLayer::create()
{
    return engine::make<NeighbourReminderLayer>();
}

bool NeighbourReminderLayer::init()
{
    if (!CBaseLayer::init())
        return false;
    Node* const root = getApp()->getLayoutManager()->loadCCBILayout("neighbourReminder.ccbi", this, nullptr, true);
    Node* const content = root ? root->childByTag(AreaContent) : nullptr;
    if (!content)
        return false;
    const engine::Size window = engine::Director::instance()->getWindowSize();
    // The panel goes on without a farmer if there is none. He is added before the layout, so he is
    // drawn behind it.
    if (Node* const farmer = FX::createBoyAnimationV2(true))
    {
        farmer->setPosition(0.2f * window.width, 0.5f * window.height);
        addChild(farmer);
    }
    root->setPosition(root->getPositionX() + 0.03f * window.width, root->getPositionY());
    addChild(root);

    CFontManager& fonts = *CFontManager::shareFontManager();
    addCaption(content->childByTag(AreaTitle), Zentik::localized(titleKey), fonts.getItemNameFont(12));
    CFontManager::fontConfig textFont = fonts.getBodyTextFont(false);
    // This changes a copy, so the font manager's own font keeps its size.
    textFont.size = static_cast<int>(getApp()->getGraphicsContext()->adjustedFontSize(11));
    // The keys run from "neighbour_guide_one1" to "neighbour_guide_one4".
    for (int i = 1; i <= descriptions; ++i)
        addCaption(content->childByTag(AreaDescription + i), Zentik::localized((titleKey + std::to_string(i)).c_str()),
                   textFont, engine::HorizontalAlignment::Left);

    const Node* const menu = root->childByTag(AreaMenu);
    if (auto* const ok = menu ? dynamic_cast<engine::MenuItemSprite*>(menu->childByTag(okButton)) : nullptr)
    {
        const CFontManager::fontConfig font = fonts.getButtonFont(13);
        menuItemAddFontAndSelected(Zentik::localized("setting_ok_button"), font.fontFile, font.size, ok, true, false);
    }
    return true;
}

engine::MenuHandler NeighbourReminderLayer::onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name)
{
    if (target == this && std::string_view(name) == "menuCallback")
        return {this, &NeighbourReminderLayer::menuCallback};
    return {};
}

void NeighbourReminderLayer::menuCallback(engine::Object* sender)
{
    const auto* const item = dynamic_cast<Node*>(sender);
    if (item && item->getTag() == okButton)
        willClose();
}
