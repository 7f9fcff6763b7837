/*
 * Fills a container with a vertical list of hints, an icon and a text to each row. initTipsView
 * makes the scroll view and hands it to one of two fillers, which build the cells, stack them so
 * that the lowest key is on top, and set the content size. One filler gives rows a fixed height
 * and shortens long texts; the other wraps the text and lets rows grow. Both append to the
 * caller's tap nodes without clearing them, pairing a cell with its full text.
 */
#include "Game/UI/Tip/SrollTipsCreator.h"

#include "Engine/Scroll/ScrollView.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/UI/CUIContext.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Tip/CTapTipsShowAll.h"

#include <algorithm>

using engine::Label;
using engine::Node;
using engine::Size;

namespace
{
// A row height below this, such as 0, makes both fillers return false before they add a row.
constexpr float leastRowHeight = 0.1f;
constexpr engine::Color3B white{255, 255, 255};

// Parts of a row's width
constexpr float iconMiddle = 0.08f;
// In a row 500 wide the text starts at 80. One line may take 400 and ends by 480; wrapped text
// gets 415 and ends by 495.
constexpr float textLeft = 0.16f;
constexpr float lineWidth = 0.8f; ///< of the text, when it has one line
constexpr float wrapWidth = 0.83f;

CFontManager::fontConfig textFont()
{
    return CFontManager::shareFontManager()->getBodyTextFont(false);
}

/// Null when the row has none.
engine::Sprite* addIcon(Node& cell, const TipsDataNode& row, const Size& size)
{
    if (row.icon.empty())
        return nullptr;
    engine::Sprite* const icon = getApp()->getTextureManager()->spriteWithFrameNameSafe(row.icon.c_str());
    const Size& picture = icon->getContentSize();
    if (!row.caption.empty())
    {
        // The caption is placed in the picture's own units and is a child of the icon, so the
        // scale set below shrinks or enlarges it too.
        const CFontManager::fontConfig font = textFont();
        addCaption(icon, row.caption, {font.fontFile, font.size, white}, {picture.width / 2, picture.height / 2},
                   picture.width);
    }
    // The icon takes 78 percent of the row height whatever the picture's size: a picture 130 high
    // in a row of 100 is scaled by 0.6 and shows 78 high.
    icon->setScale(size.height * 0.78f / picture.height);
    icon->setPosition(size.width * iconMiddle, size.height * 0.5f);
    cell.addChild(icon);
    return icon;
}
}

// False only when there is no container or no view. The fillers' own result is not passed on.
bool SrollTipsCreator::initTipsView(Node* container, const Rows& rows, float rowHeight,
                                    std::vector<TapTipsNode>& tapNodes, bool multiLine)
{
    engine::ScrollView* const view = container ? engine::ScrollView::create() : nullptr;
    if (!view)
        return false;
    view->setViewSize(container->getContentSize());
    view->setDirection(engine::ScrollDirection::Vertical);
    if (multiLine)
        fillTipsNodeMultiline(view, rows, rowHeight, tapNodes);
    else
        fillTipsNode(view, rows, rowHeight, tapNodes);
    // The smallest offset depends on the content size, so the rows must be in place first. It
    // shows the top end, where the first row is.
    view->setContentOffset(view->getMinContainerOffset());
    container->addChild(view);
    return true;
}

// Rows of one line

bool SrollTipsCreator::fillTipsNode(engine::ScrollView* view, const Rows& rows, float rowHeight,
                                    std::vector<TapTipsNode>& tapNodes)
{
    if (rowHeight < leastRowHeight)
        return false;
    const Size size(view->getViewSize().width, rowHeight);
    // Cells are placed by their lower edge, going down from the top: three rows of 40 start at 120
    // and land at 80, 40 and 0.
    float y = rowHeight * static_cast<float>(rows.size());
    view->setContentSize({size.width, y});
    for (const auto& [index, row] : rows)
    {
        Node* const cell = createTipCell(row, size, tapNodes);
        y -= rowHeight;
        cell->setPosition(0, y);
        view->addChild(cell);
    }
    return true;
}

Node* SrollTipsCreator::createTipCell(const TipsDataNode& row, const Size& size, std::vector<TapTipsNode>& tapNodes)
{
    Node* const cell = Node::create();
    cell->setContentSize(size);
    addIcon(*cell, row, size);

    const CFontManager::fontConfig font = textFont();
    const float width = size.width * lineWidth;
    Label* const label = Label::create(row.text, font.fontFile, static_cast<float>(font.size));
    // Only a shortened text becomes a tap node, which keeps the full wording.
    if (label->getContentSize().width > width)
    {
        label->setString(
            getApp()->getUIContext()->ellipsisUTF8String(row.text.c_str(), width, font.fontFile, font.size));
        tapNodes.push_back({cell, row.text});
    }
    label->setColor(font.color);
    // The position is the label's middle, so half its width is added to align the left edges. The
    // width is read after shortening, or a cut text would sit too far right.
    label->setPosition(size.width * textLeft + label->getContentSize().width / 2, size.height / 2);
    cell->addChild(label);
    return cell;
}

// Rows that grow with their text

bool SrollTipsCreator::fillTipsNodeMultiline(engine::ScrollView* view, const Rows& rows, float rowHeight,
                                             std::vector<TapTipsNode>& tapNodes)
{
    if (rowHeight < leastRowHeight)
        return false;
    const Size size(view->getViewSize().width, rowHeight);
    float top = 0;
    // Heights are known only once a cell is built, so stacking starts with the last row at the
    // bottom and the content size follows at the end. With heights of 60 and then 40, the top
    // edges lie at 60 and 100.
    for (auto row = rows.rbegin(); row != rows.rend(); ++row)
    {
        Node* const cell = createTipCellMulitiline(row->second, size, tapNodes);
        top += cell->getContentSize().height;
        cell->setPosition(0, top);
        view->addChild(cell);
    }
    view->setContentSize({size.width, top});
    return true;
}

Node* SrollTipsCreator::createTipCellMulitiline(const TipsDataNode& row, const Size& size,
                                                std::vector<TapTipsNode>& tapNodes)
{
    Node* const cell = Node::create();
    // Anchored at the top left, because the filler positions a cell by its top edge.
    cell->setAnchorPoint({0, 1});
    engine::Sprite* const icon = addIcon(*cell, row, size);

    const CFontManager::fontConfig font = textFont();
    const float width = size.width * wrapWidth;
    Size box =
        getApp()->getUIContext()->getActualContentSize(row.text.c_str(), font.fontFile, font.size, {width, 65535});
    // Leaves a tenth of spare height for the text: 50 measured becomes 55.
    box.height *= 1.1f;
    // When the measured text is still wider than the limit, the font goes down one point, say from
    // 20 to 19.
    Label* const label =
        Label::create(row.text, font.fontFile, static_cast<float>(font.size - (box.width > width ? 1 : 0)), box,
                      engine::HorizontalAlignment::Left);
    label->setColor(font.color);

    const float iconHeight = icon ? icon->getContentSize().height * icon->getScaleY() : 0;
    const Size shown = label->getContentSize();
    // The given row height is a minimum: with 40 given and a text 55 high, the row becomes 55.
    const float height = std::max({size.height, shown.height, iconHeight});
    cell->setContentSize({size.width, height});
    label->setPosition(size.width * textLeft + shown.width / 2, height / 2);
    cell->addChild(label);
    // addIcon centred it for the minimum height, so it has to move to the middle of the grown row.
    if (icon)
        icon->setPositionY(height / 2);
    // Here each row is added, wrapped or not, and in the order of building, from the last row up.
    tapNodes.push_back({cell, row.text});
    return cell;
}
