/*
 * Makes the tip for a shop item, adds rows of pictures and texts to it and shows it over a window.
 * Rows have to be added before showItemInfoTip, which uses the tip's height to choose the side it
 * stands on. Once shown, a tip is found again by its tag in the window, and by its creator if the
 * caller gives one.
 */
#include "Game/Goods/Shop/ItemInfoTip.h"

#include "Engine/Base/Array.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Engine/Text/Label.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/StoreData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Common/Util/NumberOf.h"
#include "Game/Farm/Scene/GameSceneConstants.h"
#include "Game/Goods/Shop/MyTapTip.h"
#include "Game/UI/Widget/Pieces.h"

#include <algorithm>

namespace
{
constexpr int tipTag = 50;
constexpr float gap = 10;

int priceOfFirstProduct(StoreData& item)
{
    // Only the first product counts; if the store doesn't know it, the price shown is 0.
    const StoreData* const product = GlobalData::instance()->getStoreData(numberOf(item.get_all_products()->first()));
    return product ? product->getSellFor() : 0;
}
}

MyTapTip* makeItemInfoTip(const std::string& description, StoreData& item, engine::Object* creator)
{
    MyTapTip* const tip = MyTapTip::create(description.c_str(), item.getName().c_str(), creator);
    const std::string type = item.getType();
    // The tip can be null, so it is tested before a row is added to it.
    if (tip && (type == "trees" || type == "seeds"))
        addTipRow(*tip, {{"icon_time.png", GameUtil::getTimeStrFromSecond(item.getCollectIn())},
                         {"icon_coins1.png", std::to_string(priceOfFirstProduct(item))}});
    return tip;
}

void addTipRow(MyTapTip& tip, std::initializer_list<std::pair<const char*, std::string>> parts, float iconScale)
{
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getSubStatNumberFont();
    // The right edge of the row so far. With a gap of 10, icons 20 wide and texts 30 wide, it goes
    // from 10 to 60 after the first pair and, with a gap between, to 120 after the second.
    float right = adjusted(gap);
    float height = 0;
    std::vector<engine::Node*> row;
    const auto add = [&](engine::Node* node)
    {
        // The bounding box includes the icon's scale, which the content size would not.
        const engine::Rect box = node->getBoundingBox();
        node->setAnchorPoint({0, 0});
        node->setPosition(right, adjusted(gap));
        right += box.size.width;
        height = std::max(height, box.size.height);
        row.push_back(node);
    };
    for (const auto& [picture, text] : parts)
    {
        if (!row.empty())
            right += adjusted(gap);
        engine::Sprite* const icon = makeSprite(picture);
        icon->setScale(iconScale);
        add(icon);
        engine::Label* const label = engine::Label::create(text, font.fontFile, static_cast<float>(font.size));
        label->setColor(font.color);
        add(label);
    }
    // A row that ends at 120 needs 130 with its right margin, so a bubble of 100 grows by 30. This
    // comes before the row is centred, as the shift depends on the final width.
    if (const float missing = right + adjusted(gap) - tip.getBGSize().width; missing > 0)
        tip.addBgWidth(missing);
    // Title and message keep their distance from the upper edge, so the new height opens at the
    // bottom, where the row goes.
    tip.addBgHeight(height + adjusted(gap));
    // The row stands in the middle.
    const float shift = (tip.getBGSize().width - right - adjusted(gap)) / 2;
    for (engine::Node* const node : row)
        tip.addSprite(node, {node->getPosition().x + shift, node->getPosition().y});
}

void showItemInfoTip(engine::Node* window, MyTapTip* tip, const engine::Point& point)
{
    constexpr float seconds = 3;
    if (!window || !tip)
        return;
    // If the tip fits between the point and the upper edge of the screen, it stands above the
    // point; otherwise it hangs below.
    const bool isBelowTop =
        point.y + adjusted(tip->getContentSize().height) <= engine::Director::instance()->getWindowSize().height;
    // Has to come before addChild, because entering the scene may move the arrow sideways.
    tip->refreshArrowDirection(isBelowTop ? MyTapTip::ArrowBelow : MyTapTip::ArrowAbove);
    tip->setPosition(window->convertToNodeSpace(point));
    window->addChild(tip, BIG_ZORDER, tipTag);
    tip->scheduleOnce({tip, &MyTapTip::removeTapTipsLayer}, seconds);
}

MyTapTip* findItemInfoTip(engine::Node* window, const engine::Object* creator)
{
    auto* const tip = window ? dynamic_cast<MyTapTip*>(window->childByTag(tipTag)) : nullptr;
    // Without a creator any tip in the window will do.
    return tip && (!creator || tip->getCreater() == creator) ? tip : nullptr;
}

void removeItemInfoTip(engine::Node* window)
{
    // Goes at once, without the closing animation.
    if (MyTapTip* const tip = findItemInfoTip(window))
        tip->removeFromParent();
}
