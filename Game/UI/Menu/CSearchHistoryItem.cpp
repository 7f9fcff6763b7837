/*
 * Builds one row of a search list from up to three tagged children: a stretched background, the
 * keyword and an optional separator line. The background starts out invisible, and later colour
 * and opacity changes are passed on to it by its tag, so the row can be highlighted without
 * touching the text. The same init serves new rows and rows that are used again.
 */
#include "Game/UI/Menu/CSearchHistoryItem.h"

#include "Engine/Render/NineSliceSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Script/ScriptClass.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/UI/CUIContext.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Text/CFontManager.h"

using engine::NineSliceSprite;
using engine::Sprite;

namespace
{
enum Part : int
{
    PartBackground = 0,
    PartKeyword = 1,
    PartSeparator = 2
};
}

CSearchHistoryItem* CSearchHistoryItem::create(const std::string& keyword, const engine::Size& size, bool separator)
{
    return engine::make<CSearchHistoryItem>(keyword, size, separator);
}

// Can be called again on a finished row: the old children go first, as otherwise two sets would
// lie on top of each other under the same tags.
bool CSearchHistoryItem::init(const std::string& keyword, const engine::Size& size, bool separator)
{
    if (!ColorNode::init())
        return false;
    m_keyword = keyword;
    setContentSize(size);
    removeAllChildren();

    NineSliceSprite* const background = NineSliceSprite::createWithFrameName("neighbours_shuru.png");
    if (!background)
        return false;
    const engine::Size picture = background->getContentSize();
    // The middle half of the picture stretches and a quarter on each side keeps its size: a 40 by
    // 20 picture gives the rectangle {10, 5, 20, 10}.
    background->setCapInsets({picture.width / 4, picture.height / 4, picture.width / 2, picture.height / 2});
    background->setPreferredSize(size);
    background->setPosition(size.width / 2, size.height / 2);
    background->setOpacity(0);
    addChild(background, 0, PartBackground);

    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getCheckBoxTextFont();
    // The text gets 70% of the width and starts at 15%, which leaves 15% free on the right. In a
    // row 200 wide it has 140 units, from 30 to 170.
    const int fontSize =
        getApp()->getUIContext()->autofitString(keyword.c_str(), 0.7f * size.width, font.fontFile, font.size);
    engine::Label* const label = engine::Label::create(keyword, font.fontFile, static_cast<float>(fontSize));
    label->setColor(font.color);
    label->setAnchorPoint({0, 0.5f});
    label->setPosition(0.15f * size.width, 0.5f * size.height);
    addChild(label, 0, PartKeyword);

    if (separator)
    {
        Sprite* const line = getApp()->getTextureManager()->spriteWithFrameNameSafe("UnlockSF_panel_line.png");
        line->setScaleX(0.5f);
        line->setPosition(0.5f * size.width, 0.5f * line->getContentSize().height);
        addChild(line, 0, PartSeparator);
    }
    return true;
}

/// The item's look is that of its background, which shows while a finger is on it.
void CSearchHistoryItem::setColor(const engine::Color3B& color)
{
    // The tag finds no background before init has added one, and the base class takes the colour
    // then.
    if (auto* const background = dynamic_cast<NineSliceSprite*>(childByTag(PartBackground)))
        background->setColor(color);
    else
        ColorNode::setColor(color);
}

void CSearchHistoryItem::setOpacity(unsigned char opacity)
{
    if (auto* const background = dynamic_cast<NineSliceSprite*>(childByTag(PartBackground)))
        background->setOpacity(opacity);
    else
        ColorNode::setOpacity(opacity);
}

static const auto binding = engine::ScriptClass<CSearchHistoryItem, engine::Node>("Game", "CSearchHistoryItem")
                                .function("create", &CSearchHistoryItem::create, true)
                                .method("getKeyword", &CSearchHistoryItem::getKeyword);
