/*
 * Builds a node with a title above its origin and numbers below it. makeGain() works out how much
 * of the offered charm still fits under the road's limit, addTitle() shows an icon or the text for
 * a full road, and addBelow() places the labels that make() creates. The scale goes to each child
 * and its offset, so the returned node itself stays unscaled.
 */
#include "Game/Objects/CharmFigures.h"

#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CUIContext.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Text/CFontManager.h"

#include <algorithm>

using engine::Label;
using engine::Node;
using engine::Sprite;

namespace
{
constexpr const char* charmIcon = "allpanel10.png";
constexpr const char* isFullKey = "landscape_point_max_reach";

// The height loses its fraction before it is halved: 25.8 gives 12.5.
float halfHeight(const Node* node)
{
    return static_cast<float>(static_cast<int>(node->getContentSize().height)) * 0.5f;
}
}

Label* CharmFigures::make(const std::string& text, int size, const engine::Color3B& color, float widthInDesign)
{
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getTabTitleFont(size);
    int fitted = font.size;
    // A width of 0 means no limit, and the font keeps its size.
    if (widthInDesign > 0)
        fitted = getApp()->getUIContext()->autofitString(
            text.c_str(), getApp()->getGraphicsContext()->adjustedScale(widthInDesign), font.fontFile, font.size);
    Label* const label = Label::create(text, font.fontFile, static_cast<float>(fitted));
    label->setColor(color);
    return label;
}

void CharmFigures::addTitle(Node* figures, bool takesMore, float scale)
{
    if (takesMore)
    {
        Sprite* const icon = getApp()->getTextureManager()->spriteWithFrameNameSafe(charmIcon);
        icon->setScale(scale);
        icon->setPosition(0, halfHeight(icon) * scale * 0.5f);
        figures->addChild(icon);
        return;
    }
    Label* const title = make(Zentik::localized(isFullKey), 16, gained, 25);
    title->setScale(scale);
    // The offset follows the font size after fitting, so a title that was shrunk sits lower.
    title->setPosition(0, title->getFontSize() * 0.4f * scale);
    figures->addChild(title);
}

void CharmFigures::addBelow(Node* figures, Label* label, float x, float scale)
{
    label->setScale(scale);
    label->setPosition(x * scale, -label->getFontSize() * 0.4f * scale);
    figures->addChild(label);
}

Node* CharmFigures::makeGain(AreaBase* road, int charm, float scale)
{
    const int received = road->getReceivedLandscape();
    const int limit = road->getLandscapeLimit();
    // With a limit of 100 and 90 received, a charm of 25 adds 10 and fills the road, while 5 adds
    // 5 and leaves the icon. The inner maximum keeps the gain from going negative when more than
    // the limit was received.
    const int added = std::min(charm, std::max(0, limit - received));
    Node* const figures = Node::create();
    addTitle(figures, received + added < limit, scale);
    if (received >= limit)
    {
        addBelow(figures, make(std::to_string(limit), 10, white, 28), 0, scale);
        return figures;
    }
    Label* const before = make(std::to_string(received), 10, white);
    Label* const gain = make("+" + std::to_string(added), 10, gained);
    // Each label moves by half of the other's width, which centres the pair. Widths of 30 and 20
    // put the centres at -10 and 15, so the labels meet at 5 and span -25 to 25. The widths are
    // unscaled here because addBelow() scales the offset.
    addBelow(figures, before, -gain->getContentSize().width * 0.5f, scale);
    addBelow(figures, gain, before->getContentSize().width * 0.5f, scale);
    return figures;
}
