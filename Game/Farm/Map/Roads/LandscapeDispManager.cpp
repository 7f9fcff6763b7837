/*
 * Shows what roads add to the landscape value: figures over single roads, and a panel with totals
 * for the farm. Callers report changes, which are gathered in m_addedLandscape and m_staticsValues
 * and drawn together by a scheduled update, so many reports cost one redraw. The figures are
 * children of the map's camera layer, found again by a tag made from the object id. The panel is
 * built on first use and placed anew each frame, out of the way of the buttons around an object
 * being moved, until removeRoadStaticsPanel takes it down.
 */
#include "Game/Farm/Map/Roads/LandscapeDispManager.h"

#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/NineSliceSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scheduler.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/UI/CUIContext.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/Farm/Map/Roads/RoadController.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/HUD/HUDCommon.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/CharmFigures.h"
#include "Game/Objects/Popups/MoveSelectionPopup.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Tip/CMaterialTapTipsLayer.h"
#include "Library/Util/Lasting.h"

#include <algorithm>
#include <utility>
#include <vector>

using engine::Label;
using engine::Node;
using engine::Point;
using engine::Sprite;

namespace
{
constexpr const char* stripFrame = "beautyshop_blackbase.png";

/// Nodes of the panel.
namespace Tag
{
// rewards and hint are tags of buttons in the panel's menu; the others belong to labels on the
// panel itself.
constexpr int value = 1;
constexpr int gain = 2;
constexpr int count = 3;
constexpr int sprinklers = 4;
constexpr int valueName = 5;
constexpr int countName = 6;
constexpr int sprinklersName = 7;
constexpr int rewards = 11;
constexpr int hint = 12;
}

int figureTag(AreaBase* road)
{
    // Gives each object id its own tag, such as 300021 for 7, so a later call can find and remove
    // that road's figure.
    return road->getObjectId() * 3 + 300000;
}

Sprite* addPicture(Node* parent, const char* frame, const Point& position, float scale = 1)
{
    Sprite* const sprite = hud::textures()->spriteWithFrameNameSafe(frame);
    sprite->setScale(scale);
    sprite->setPosition(position);
    parent->addChild(sprite);
    return sprite;
}

Label* addFigure(Node* parent, int tag, const Point& position, const engine::Color3B& color)
{
    Label* const label = CharmFigures::make("0", 13, color);
    // Anchored at the left, a figure grows to the right, and whatever follows it can be placed by
    // its width.
    label->setAnchorPoint({0, 0.5f});
    label->setPosition(position);
    parent->addChild(label, 1, tag);
    return label;
}

// Fits the font size to the given width before setting the text. A label the panel was built
// without is passed over, so showStatics can write the same rows on any farm.
void write(Node* panel, int tag, const std::string& text, float width)
{
    auto* const label = dynamic_cast<Label*>(panel->childByTag(tag));
    if (!label)
        return;
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getTabTitleFont(13);
    label->setFontSize(
        static_cast<float>(getApp()->getUIContext()->autofitString(text.c_str(), width, font.fontFile, font.size)));
    label->setString(text);
}

/// What a figure counts, right after it.
void writeName(Node* panel, int tag, const char* key, int figure, float rightEnd)
{
    const Node* const number = panel->childByTag(figure);
    if (!number)
        return;
    // The name is made once and then reused, but placed again on each update, because the number
    // before it changes its width.
    Node* const old = panel->childByTag(tag);
    Node* const name = old ? old : addFigure(panel, tag, {}, CharmFigures::white);
    const float gap = hud::adjusted(4);
    // With the number at -20 and 30 wide, a gap of 4 puts the name at 14; up to a right end of 90
    // it then has 76 to fit into.
    name->setPosition(number->getPosition() + Point(number->getContentSize().width + gap, 0));
    write(panel, tag, Zentik::localized(key), rightEnd - name->getPosition().x);
}
}

LandscapeDispManager* LandscapeDispManager::sharedInstance()
{
    static Zentik::Lasting<LandscapeDispManager> one;
    return one.get();
}

LandscapeDispManager::LandscapeDispManager() = default;
LandscapeDispManager::~LandscapeDispManager() = default;

// Figures over the roads

void LandscapeDispManager::showAddedLandscape(AreaBase* road, int amount)
{
    if (!road || amount == 0)
        return;
    // A new id gets an empty entry, which does not match the road and so goes through the same
    // reset as a stale one.
    LandscapeDispInfo& info = m_addedLandscape[road->getObjectId()];
    if (info.road != road) // another farm's, with the same number
        info = {engine::Weak<AreaBase>(road), 0, false};
    // Reports add up: 5 and then 3 show as 8.
    info.added += amount;
    scheduleFigure(info);
}

void LandscapeDispManager::scheduleFigure(LandscapeDispInfo& info)
{
    info.dirty = true;
    // The first change schedules the redraw; those that follow before it runs find the flag set
    // and just mark their entry.
    if (!std::exchange(m_dispScheduled, true))
        engine::Director::instance()->getScheduler()->schedule({this, &LandscapeDispManager::updateLandscapeDisp}, 0,
                                                               0);
}

void LandscapeDispManager::removeAddedLandscape(AreaBase* road, int amount)
{
    if (!road || amount == 0)
        return;
    const auto found = m_addedLandscape.find(road->getObjectId());
    // The same id may now belong to a different road, whose sum must not be lowered.
    if (found == m_addedLandscape.end() || found->second.road != road)
        return;
    // The reverse of showAddedLandscape: 8 less 3 leaves 5, which is redrawn; 8 less 8 leaves
    // nothing, and the road returns to its plain look below.
    found->second.added -= amount;
    if (found->second.added > 0)
        return scheduleFigure(found->second);
    if (found->second.added < 0)
        return;
    m_addedLandscape.erase(found);
    road->removeSelectBox();
    if (LayerPanZoom* const camera = GameScene::sharedInstance()->getPanZoomLayer())
        camera->removeChildByTag(figureTag(road));
    // updateLandscapeDisp switched the road's received charm off to make room for the gain; it
    // comes back if that display is on.
    if (RoadController::sharedInstance()->isRoadShowingLandscape())
        road->showReceivedCharm(true);
}

void LandscapeDispManager::updateLandscapeDisp(float)
{
    // Cleared before the early return, so a later change can schedule again. Without a camera the
    // entries stay marked and are drawn next time.
    m_dispScheduled = false;
    LayerPanZoom* const camera = GameScene::sharedInstance()->getPanZoomLayer();
    if (!camera)
        return;
    // Roads may be destroyed while their sum waits. Their entries go first, because the loop below
    // uses each road without testing it.
    std::erase_if(m_addedLandscape, [](const auto& entry) { return !entry.second.road; });
    for (auto& [objectId, info] : m_addedLandscape)
    {
        // Entries that did not change keep the figure they have.
        if (!std::exchange(info.dirty, false))
            continue;
        AreaBase* const road = info.road;
        camera->removeChildByTag(figureTag(road));
        road->showReceivedCharm(false);
        road->addSelectBox({255, 246, 0}, 255);
        Node* const figures =
            CharmFigures::makeGain(road, info.added, engine::Director::instance()->getContentScaleFactor());
        // The figure hangs on the camera layer, not on the road, so the road's origin is converted
        // through world coordinates.
        figures->setPosition(camera->convertToNodeSpace(road->convertToWorldSpace({})));
        camera->addChild(figures, BIGGER_ZORDER, figureTag(road));
    }
}

void LandscapeDispManager::clear()
{
    // A redraw still pending then finds an empty map and draws nothing.
    m_addedLandscape.clear();
}

// The statistics

void LandscapeDispManager::showRoadStaticsPanel(AreaBase* object, int amount)
{
    // Stores the amount instead of adding it, so a repeated report for an object replaces its last
    // one. A null object drops what was gathered, yet still brings the panel up to date.
    if (object)
        m_staticsValues[object] = amount;
    else
        m_staticsValues.clear();
    if (!std::exchange(m_staticsScheduled, true))
        engine::Director::instance()->getScheduler()->schedule({this, &LandscapeDispManager::updateRoadStaticsPanel}, 0,
                                                               0);
}

void LandscapeDispManager::removeRoadStaticsPanel()
{
    // placeStatics uses the panel without testing it, so both callbacks are stopped before the
    // panel goes.
    engine::Scheduler* const scheduler = engine::Director::instance()->getScheduler();
    scheduler->unschedule({this, &LandscapeDispManager::updateRoadStaticsPanel});
    scheduler->unschedule({this, &LandscapeDispManager::placeStatics});
    m_staticsScheduled = false;
    // The member is emptied first, and the local reference keeps the panel alive through its
    // removal.
    if (const engine::Ref<Node> panel = std::exchange(m_staticsPanel, nullptr))
        panel->removeFromParent();
}

void LandscapeDispManager::updateRoadStaticsPanel(float)
{
    m_staticsScheduled = false;
    int count = 0;
    int value = 0;
    int sum = 0;
    // On another farm the road totals stay 0; the sprinkler row is still filled in by showStatics.
    if (isOnHomeFarm())
    {
        RoadController::sharedInstance()->getRoadCountAndLandscape(count, value);
        for (const auto& [object, amount] : m_staticsValues)
            sum += amount;
    }
    // Each update sums only what was reported since the one before.
    m_staticsValues.clear();
    if (!m_staticsPanel)
        buildStaticsPanel();
    showStatics(count, value, sum);
}

void LandscapeDispManager::buildStaticsPanel()
{
    constexpr float stretch = 1.9f;
    m_staticsPanel = engine::Ref<Node>(Node::create());
    const engine::Size strip = hud::textures()->spriteWithFrameNameSafe(stripFrame)->getContentSize();
    const float height = strip.height;
    const float width = m_staticsWidth = strip.width * stretch;
    const float left = -0.36f * width;
    const float right = 0.46f * width;
    // Everything is laid out around the panel's origin in shares of the strip. For a height of 40
    // the bounds reach from -42 to 18, exactly around both backs: the upper one from -18 to 18,
    // the lower one from -42 to -22. placeStatics relies on this box, so it has to follow changes
    // to the rows.
    m_staticsBounds = {left, -1.05f * height, right - left, 1.5f * height};
    const auto addBack = [&](float y, float share)
    {
        // Keeps a border of 16 unstretched, so the corners hold their shape at any size.
        constexpr float corner = 16;
        engine::NineSliceSprite* const back = engine::NineSliceSprite::createWithFrameName(
            stripFrame, {corner, corner, strip.width - 2 * corner, strip.height - 2 * corner});
        back->setPreferredSize({right - left, share * height});
        back->setPosition((left + right) / 2, y * height);
        m_staticsPanel->addChild(back, -1);
    };
    addBack(-0.8f, 0.5f);

    engine::Menu* const menu = engine::Menu::create();
    menu->setPosition(0, 0);
    const auto addButton = [&](int tag, float y)
    {
        const char* const frame = "store_button2.png";
        Sprite* const pressed = hud::textures()->spriteWithFrameNameSafe(frame);
        // Greying changes the sprite itself, so the pressed state needs one of its own.
        pressed->setGrayMode(true);
        engine::MenuItemSprite* const button =
            engine::MenuItemSprite::create(hud::textures()->spriteWithFrameNameSafe(frame), pressed, nullptr,
                                           {this, &LandscapeDispManager::onMenuPressed});
        button->setPosition(0.35f * width, y * height);
        menu->addChild(button, 0, tag);
    };
    // The upper rows, with value, gain and road count, exist only on the home farm, as settled
    // when the panel is built.
    if (isOnHomeFarm())
    {
        addBack(0, 0.9f);
        addPicture(m_staticsPanel, "allpanel10.png", {-0.25f * width, 0.2f * height});
        addFigure(m_staticsPanel, Tag::value, {-0.1f * width, 0.2f * height}, CharmFigures::white);
        addFigure(m_staticsPanel, Tag::gain, {0, 0.2f * height}, CharmFigures::gained);
        addPicture(m_staticsPanel, "allbutton02.png", {-0.25f * width, -0.2f * height}, 0.5f);
        addFigure(m_staticsPanel, Tag::count, {-0.1f * width, -0.2f * height}, CharmFigures::white);
        addButton(Tag::rewards, -0.2f);
    }
    addPicture(m_staticsPanel, "panelui_sprinkler.png", {-0.25f * width, -0.8f * height}, 0.5f);
    addFigure(m_staticsPanel, Tag::sprinklers, {-0.1f * width, -0.8f * height}, CharmFigures::white);
    addButton(Tag::hint, -0.8f);
    m_staticsPanel->addChild(menu, 1);

    // Called once by hand so that the panel is already in place when it enters the scene; the
    // scheduled calls then follow the moving buttons.
    placeStatics();
    engine::Director::instance()->getScheduler()->schedule({this, &LandscapeDispManager::placeStatics}, 0);
    GameScene::sharedInstance()->addChild(m_staticsPanel, FARM_OVERLAY_ZORDER);
}

/// The buttons around what the player moves come first: where they need the usual place, the figures stand on the other
/// side of the screen, and on a narrow one below them.
void LandscapeDispManager::placeStatics(float)
{
    const engine::Size window = engine::Director::instance()->getWindowSize();
    const float width = m_staticsWidth;
    // Lets the panel clear the screen's edge on either side. With a width of 190, a window of 800
    // and no rounded corner, left is 114 and right 686.
    const float left = 0.6f * width + hud::adjusted(hud::roundedCorner());
    const float right = window.width - left;
    const float usual = m_specialPos ? 1.1f * width : left;
    const float height = 0.7f * window.height;
    const MoveSelectionPopup* const ring = MoveSelectionPopup::onScreen();
    if (!ring)
        return m_staticsPanel->setPosition(usual, height);

    const Node* const box = ring->getBgSprite();
    // The ring's background is turned into world coordinates to compare it with the panel's
    // bounds.
    const engine::Rect buttons = box->getNodeToWorldTransform().apply(engine::Rect({}, box->getContentSize()));
    // The first place whose bounds miss the buttons wins. Without m_specialPos the usual place is
    // the left one, so the second try repeats the first.
    for (const float x : {usual, left, right})
        if (!buttons.intersects({m_staticsBounds.origin + Point(x, height), m_staticsBounds.size}))
            return m_staticsPanel->setPosition(x, height);
    // Neither side is free at the usual height: the panel takes the side away from the buttons'
    // middle, with its top at their lower edge. Buttons ending at 200 and bounds reaching up to 18
    // give a height of 182.
    m_staticsPanel->setPosition(buttons.midX() > window.width / 2 ? left : right,
                                buttons.minY() - m_staticsBounds.maxY());
}

void LandscapeDispManager::showStatics(int count, int value, int sum)
{
    const float width = m_staticsWidth;
    const std::string gain = "+" + std::to_string(sum);
    const std::string both = std::to_string(value) + gain;
    // Value and gain share half the width by their number of characters: "120" and "+15" have
    // three of six each, so each gets a quarter.
    const float share = static_cast<float>(gain.size()) / static_cast<float>(both.size());
    write(m_staticsPanel, Tag::value, std::to_string(value), 0.5f * width * (1 - share));
    write(m_staticsPanel, Tag::gain, gain, 0.5f * width * share);
    write(m_staticsPanel, Tag::count, "x" + std::to_string(count), 0.38f * width);
    write(m_staticsPanel, Tag::sprinklers, "x" + std::to_string(CGameMapHelper::getTotalSprinklerCount()),
          0.38f * width);
    // Read after the writing above, since the width of the value decides where the gain begins.
    Node* const first = m_staticsPanel->childByTag(Tag::value);
    if (Node* const second = m_staticsPanel->childByTag(Tag::gain))
    {
        second->setPosition(first->getPosition().x + first->getContentSize().width, first->getPosition().y);
        second->setVisible(sum != 0);
        // With a sum of 0 the gain is hidden, and the name follows the value directly. This row
        // has no button, so its name may run to the panel's right edge at 0.46.
        writeName(m_staticsPanel, Tag::valueName, "statics_charm", sum == 0 ? Tag::value : Tag::gain, 0.46f * width);
    }
    // These two names end at 0.28 of the width, short of the buttons centred at 0.35.
    writeName(m_staticsPanel, Tag::countName, "statics_paths", Tag::count, 0.28f * width);
    writeName(m_staticsPanel, Tag::sprinklersName, "statics_sprinklers", Tag::sprinklers, 0.28f * width);

    // The longest name decides how large all are.
    std::vector<Label*> names;
    for (const int tag : {Tag::valueName, Tag::countName, Tag::sprinklersName})
        if (auto* const name = dynamic_cast<Label*>(m_staticsPanel->childByTag(tag)))
            names.push_back(name);
    // Sizes of 13, 11 and 12 all become 11. With no names there is no smallest, but then the loop
    // below does not run and nothing is read.
    const auto smallest = std::min_element(
        names.begin(), names.end(), [](const Label* a, const Label* b) { return a->getFontSize() < b->getFontSize(); });
    for (Label* const name : names)
        name->setFontSize((*smallest)->getFontSize());
}

void LandscapeDispManager::onMenuPressed(engine::Object* sender)
{
    auto* const button = dynamic_cast<Node*>(sender);
    if (!button)
        return;
    // The rewards button opens a layer from a Lua script; the remaining button, beside the
    // sprinklers, shows a tip.
    if (button->getTag() == Tag::rewards)
    {
        CLuaHelper::executeGlobalFunction("npc_system/launcher.lua", "showNpcLspRewardLayer");
        return;
    }
    CMaterialTapTipsLayer* const tip =
        CMaterialTapTipsLayer::create(0, Zentik::localized("sprinkler_tips"), nullptr, 3);
    if (!tip)
        return;
    // The anchor point in world coordinates is the spot at which the button is positioned, so the
    // tip points at the button wherever the panel stands.
    const Point place = button->convertToWorldSpace(button->getAnchorPointInPoints());
    tip->setPosition(place);
    tip->adjustTapTipsPosition(place);
    GameScene::sharedInstance()->addChild(tip, BIGGER_ZORDER);
}
