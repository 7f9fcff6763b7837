/*
 * Builds a panel with the picture, name and tap tips of one item above an OK button. init() checks
 * the item, sets up a root node in the middle of the window and has addContent and addButton fill
 * it, placing everything by fractions of the root's size. The OK button and the back key share
 * onMenuItemClose. The panel has to be shown through the node queue, because close() removes it by
 * popping that queue.
 */
#include "Game/Objects/CombinedBases/MachinePlugInTipsLayer.h"

#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/NineSliceSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Engine/Script/ScriptClass.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/StoreData.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Panel/CNodeQueueManager.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Widget/IconNode.h"
#include "Game/UI/Widget/Pieces.h"

using engine::Node;
using engine::Size;

MachinePlugInTipsLayer* MachinePlugInTipsLayer::create(int itemId)
{
    auto* const panel = new MachinePlugInTipsLayer(itemId);
    return engine::autoreleased(panel, panel->init());
}

MachinePlugInTipsLayer::MachinePlugInTipsLayer(int itemId) : m_itemId(itemId) {}

MachinePlugInTipsLayer::~MachinePlugInTipsLayer() = default;

bool MachinePlugInTipsLayer::init()
{
    // The item is checked before anything is built, so an unknown id fails early and
    // showMachinePlugInTipsLayer skips the tip.
    StoreData* const item = GlobalData::instance()->getStoreData(m_itemId);
    if (!item || !CPanel::init())
        return false;
    addMask();
    // Loaded before addContent and addButton ask for their pictures by name.
    loadTextureSheet("ExpandUI.plist");
    const Zentik::CGraphicsContext& screen = *getApp()->getGraphicsContext();
    const Size window = engine::Director::instance()->getWindowSize();
    Node* const root = Node::create();
    root->setContentSize({screen.adjustedScale(300), screen.adjustedScale(200)});
    root->setAnchorPoint({0.5f, 0.5f});
    root->setPosition(window.width / 2, window.height / 2);
    addChild(root);
    setPanel(root);
    addContent(root, *item);
    addButton(root);
    return true;
}

void MachinePlugInTipsLayer::addContent(Node* root, StoreData& item)
{
    constexpr engine::Color3B color{155, 75, 15};
    const Size size = root->getContentSize();
    // Centres a node horizontally and takes y as a fraction of the height: 0.65 of 200 is 130.
    // Nodes added later are drawn above earlier ones, so the background has to come first.
    const auto add = [root, &size](Node* node, float y)
    {
        node->setPosition(size.width / 2, y * size.height);
        root->addChild(node);
    };
    auto* const background = makeNineSlice("expanding_panel1.png");
    background->setPreferredSize(size);
    add(background, 0.5f);
    // With a root of 300 by 200 the tile is 60 by 60, and the icon's box of 60 by 40 fits into it.
    const float side = 0.3f * size.height;
    auto* const tile = makeNineSlice("window_card.png");
    tile->setPreferredSize({side, side});
    add(tile, 0.65f);
    IconNode* const icon = IconNode::create({0.2f * size.width, 0.2f * size.height});
    icon->setIcon(IconType_Item, m_itemId);
    add(icon, 0.65f);

    CFontManager& fonts = *CFontManager::shareFontManager();
    CFontManager::fontConfig font = fonts.getPanelTitleFont(18, false);
    font.color = color;
    add(makeCaption(item.getName(), font, {0.7f * size.width, 0.15f * size.height}), 0.88f);
    // This replaces the whole configuration, colour included, so the colour must be set again.
    font = fonts.getBodyTextFont(false);
    font.color = color;
    // For a height of 200 the text is centred at 70 and may be 60 high, so it reaches from 40 to
    // 100. The tile begins at 100, and a longer box would run into it.
    add(makeCaption(item.getTapTips(), font, {0.9f * size.width, 0.3f * size.height}), 0.35f);
}

void MachinePlugInTipsLayer::addButton(Node* root)
{
    // Called once for each state of the button, since a node can have only one parent.
    const auto picture = [] { return getApp()->getTextureManager()->spriteWithFrameNameSafe("button_green2.png"); };
    auto* const button = engine::MenuItemSprite::create(picture(), picture(), nullptr, {this, &CView::onMenuItemClose});
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(13);
    menuItemAddFontAndSelected("OK", font.fontFile, font.size, button, true, false);
    engine::Menu* const menu = engine::Menu::create();
    const Size size = root->getContentSize();
    menu->setPosition(size.width / 2, 0.1f * size.height);
    menu->addChild(button);
    // Order 1 keeps the button above the background and the texts, which are added with the
    // default order.
    root->addChild(menu, 1);
}

void MachinePlugInTipsLayer::onEnter()
{
    CPanel::onEnter();
    willShow();
}

bool MachinePlugInTipsLayer::respondToBackBtn()
{
    // The same way out as the OK button, so both leave the queue in the same state.
    onMenuItemClose(nullptr);
    return true;
}

void MachinePlugInTipsLayer::close()
{
    // Several tips can be queued after one machine was placed. Popping instead of just removing
    // the node keeps the queue in step with what is shown.
    controllers()->getNodeQueueManager()->popNodeFromQueue(true);
}

// Registers the class with the scripts when this static is initialised; nothing has to refer to
// the variable.
static const auto binding =
    engine::ScriptClass<MachinePlugInTipsLayer, Zentik::CPanel>("Game", "MachinePlugInTipsLayer")
        .function("create", &MachinePlugInTipsLayer::create);
