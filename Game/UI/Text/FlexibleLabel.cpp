/*
 * Lays out a text whose font, size and colour change at tags in square brackets, with a child
 * label for each run. The work is done in refreshContent: it drops the old labels, and a
 * Typesetter reads the text, applies the tags to its own copy of the font and fills the container
 * line by line. The Typesetter works downwards from 0, so the labels are then lifted, the
 * container is centred in the box and horizonAlign shifts each line. It knows the lines only by
 * lineStartTag on their first label.
 */
#include "Game/UI/Text/FlexibleLabel.h"

#include "Engine/Base/Array.h"
#include "Engine/Text/Label.h"
#include "Framework/UI/CUIContext.h"
#include "Game/Session/Application/GameApplication.h"

#include <algorithm>
#include <cstdlib>

using engine::Label;
using engine::Node;

namespace
{
constexpr int lineStartTag = 999;
constexpr float lineOverlap = 2;
constexpr const char* ownSetting = "default";

/// The digits after leading blanks.
int numberIn(const std::string& text)
{
    return static_cast<int>(std::strtol(text.c_str(), nullptr, 10));
}
}

// Markup

void FontInfo::reset(const CFontManager::fontConfig& font)
{
    name = defaultName = font.fontFile;
    size = defaultSize = font.size;
    color = defaultColor = font.color;
}

// An unknown key changes nothing and still answers true; only a colour without a comma answers
// false.
bool FontInfo::parseProperty(const std::string& key, const std::string& value)
{
    const bool isOwn = value == ownSetting;
    if (key == "any")
    {
        name = defaultName;
        size = defaultSize;
        color = defaultColor;
    }
    else if (key == "fontName")
        name = isOwn ? defaultName : value;
    else if (key == "fontSize")
        size = isOwn ? defaultSize : CFontManager::shareFontManager()->getFontSize(static_cast<float>(numberIn(value)));
    else if (key == "fontColor" && isOwn)
        color = defaultColor;
    else if (key == "fontColor")
    {
        const size_t first = value.find(',');
        const size_t last = value.rfind(',');
        if (first == std::string::npos)
            return false;
        const auto channel = [](const std::string& text) { return static_cast<uint8_t>(numberIn(text)); };
        // With a single comma the middle is empty and green becomes 0: "255,10" gives 255, 0 and
        // 10.
        const std::string middle = last > first ? value.substr(first + 1, last - first - 1) : "";
        color = {channel(value), channel(middle), channel(value.substr(last + 1))};
    }
    return true;
}

bool parseKeyString(const std::string& tag, FontInfo& font)
{
    const size_t equals = tag.find('=');
    if (equals == std::string::npos)
        return false;
    // The tag comes with both brackets. "[fontSize=20]" has 13 characters and its equals sign at
    // 9, so the key is the 8 characters from 1 and the value the 2 from 10.
    return font.parseProperty(tag.substr(1, equals - 1), tag.substr(equals + 1, tag.size() - equals - 2));
}

Label* createLabel(const std::string& text, const FontInfo& font)
{
    Label* const label = Label::create(text, font.name, static_cast<float>(font.size), {},
                                       engine::HorizontalAlignment::Center, engine::VerticalAlignment::Bottom);
    label->setColor(font.color);
    label->setAnchorPoint({0, 0});
    return label;
}

// Layout

/// Breaks a marked-up text into lines of runs, from top to bottom.
class FlexibleLabel::Typesetter
{
public:
    Typesetter(const std::string& text, const FontInfo& font, int width, bool wrapsWords, Node* container)
        : m_text(text), m_font(font), m_roomWidth(width), m_wrapsWords(wrapsWords), m_container(container)
    {
        while (m_place < m_text.size())
            if (m_isInTag)
                readTag();
            else
                readText();
        // What is left is the last run, or a tag that was never closed, which is shown as text
        // with its bracket.
        if (m_start < m_text.size())
            addRun(m_text.size());
        if (!m_line.empty())
            placeLine();
    }
    engine::Size getSize() const { return {static_cast<float>(m_widest), -m_y}; }

private:
    void readTag()
    {
        if (m_text[m_place++] != ']')
            return;
        // The answer is not used: a tag that can't be read vanishes from the text and leaves the
        // font as it is.
        parseKeyString(m_text.substr(m_start, m_place - m_start), m_font);
        m_isInTag = false;
        m_start = m_place;
    }

    void readText()
    {
        if (m_text[m_place] == '[')
        {
            addRun(m_place);
            m_start = m_place++;
            m_isInTag = true;
            return;
        }
        const std::string run = m_text.substr(m_start, m_place + 1 - m_start);
        const size_t next = m_place + 1;
        // The run grows by single bytes and may end inside a character. It is measured only when
        // isUTF8String accepts it, so that breakLine does not cut a character in two.
        if (!getApp()->getUIContext()->isUTF8String(run.c_str(), static_cast<int>(run.size())))
            m_blank = 0;
        else
        {
            if (m_wrapsWords && next < m_text.size() && m_text[next] == ' ')
                m_blank = next;
            const float width = Label::measure(run, m_font.name, static_cast<float>(m_font.size)).width;
            if (width + static_cast<float>(m_lineWidth) > static_cast<float>(m_roomWidth))
                return breakLine();
        }
        m_place = next;
    }

    /// At a blank, which is dropped, or in the middle of a word that has none before it.
    void breakLine()
    {
        // A noted blank before m_start lies in a run that already has its label, so another is
        // looked for in the current run.
        if (m_blank < m_start)
        {
            const size_t blank = m_text.rfind(' ', m_place);
            m_blank = blank != std::string::npos && blank >= m_start ? blank : 0;
        }
        // A blank at 5 ends the run before it, and the next line starts at 6, where the word is
        // read again. Without a blank and with m_place at 7, the run includes 7 and the next line
        // starts at 8.
        addRun(m_blank > 0 ? m_blank : m_place + 1);
        m_start = m_place = (m_blank > 0 ? m_blank : m_place) + 1;
        m_blank = 0;
        placeLine();
    }

    void addRun(size_t end)
    {
        Label* const label = createLabel(m_text.substr(m_start, end - m_start), m_font);
        if (m_line.empty())
            label->setTag(lineStartTag);
        m_line.push_back(label);
        m_lineWidth = static_cast<int>(static_cast<float>(m_lineWidth) + label->getContentSize().width);
    }

    void placeLine()
    {
        float height = 0;
        for (const Label* const label : m_line)
            height = std::max(height, label->getContentSize().height);
        // Two lines of height 20 end at -18 and -36, each moved up by lineOverlap, and getSize
        // then gives a height of 36.
        m_y -= height - lineOverlap;
        float x = 0;
        for (Label* const label : m_line)
        {
            label->setPosition(x, m_y);
            m_container->addChild(label);
            x += label->getContentSize().width;
        }
        m_widest = std::max(m_widest, m_lineWidth);
        m_line.clear();
        m_lineWidth = 0;
    }

    const std::string& m_text;
    FontInfo m_font;
    const int m_roomWidth;
    const bool m_wrapsWords;
    Node* const m_container;

    // Places in the text
    size_t m_place = 0;
    size_t m_start = 0; ///< of the run or tag
    size_t m_blank = 0; ///< the last one seen in this line, or 0
    bool m_isInTag = false;

    std::vector<Label*> m_line;
    int m_lineWidth = 0;
    int m_widest = 0;
    float m_y = 0; ///< the bottom of the last line
};

FlexibleLabel* FlexibleLabel::create(const char* text, const engine::Size& box, const CFontManager::fontConfig* font)
{
    const auto label = new FlexibleLabel;
    return engine::autoreleased(label, label->initWithString(text, box, font));
}

bool FlexibleLabel::initWithString(const char* text, const engine::Size& box, const CFontManager::fontConfig* font)
{
    m_font.reset(font ? *font : CFontManager::shareFontManager()->getBodyTextFont(false));
    m_container = Node::create();
    m_container->setAnchorPoint({0, 0});
    addChild(m_container);
    setAnchorPoint({0.5f, 0.5f});
    // The size must be set before the text, because refreshContent takes the width of the lines
    // from it. An empty text equals the initial m_text and lays out nothing.
    setContentSize(box);
    setString(text);
    return true;
}

void FlexibleLabel::setString(const char* text)
{
    if (!text || m_text == text)
        return;
    m_text = text;
    refreshContent();
}

void FlexibleLabel::setFontSize(int size, bool refresh)
{
    // The default changes too, so that [fontSize=default] leads back to the new size.
    m_font.size = m_font.defaultSize = size;
    if (refresh)
        refreshContent();
}

void FlexibleLabel::setWordWrap(bool wrap)
{
    m_wrapsWords = wrap;
    refreshContent();
}

void FlexibleLabel::setAlignment(int alignment)
{
    m_alignment = alignment;
    refreshContent();
}

void FlexibleLabel::refreshContent()
{
    m_container->removeAllChildren();
    const engine::Size& box = getContentSize();
    const engine::Size size =
        Typesetter(m_text, m_font, static_cast<int>(box.width), m_wrapsWords, m_container).getSize();
    for (engine::Object* const child : *m_container->getChildren())
    {
        auto* const label = static_cast<Node*>(child);
        // Adding the height brings the last line to 0: lines at -18 and -36 move to 18 and 0.
        label->setPositionY(label->getPositionY() + size.height);
    }
    m_container->setContentSize(size);
    m_container->setPosition((box.width - size.width) / 2, (box.height - size.height) / 2);
    horizonAlign();
}

void FlexibleLabel::horizonAlign()
{
    const engine::Array& labels = *m_container->getChildren();
    for (int start = 0; start < labels.count();)
    {
        int end = start;
        float width = 0;
        // The first label is taken without a look at its tag, since it carries lineStartTag itself
        // and would end the line at once.
        do
            width += static_cast<Node*>(labels.objectAtIndex(end++))->getContentSize().width;
        while (end < labels.count() && static_cast<Node*>(labels.objectAtIndex(end))->getTag() != lineStartTag);
        for (; start < end; ++start)
            doAlign(static_cast<Node*>(labels.objectAtIndex(start)), m_alignment, m_container->getContentSize().width,
                    width);
    }
}

// Adds to the position that placeLine gave. A second run over the same labels would shift them
// twice, so a new alignment needs a new layout.
void FlexibleLabel::doAlign(Node* label, int alignment, float containerWidth, float lineWidth)
{
    // The container is already centred. In a box of 200, one of 120 stands at 40. A line of 80 in
    // it moves by -40 to the left edge of the box, by 20 to the middle, or by 40 to the right edge
    // of the container. Other values leave it in place.
    const float ways[] = {(containerWidth - getContentSize().width) / 2, (containerWidth - lineWidth) / 2,
                          containerWidth - lineWidth};
    if (alignment >= 0 && alignment < static_cast<int>(std::size(ways)))
        label->setPositionX(label->getPositionX() + ways[alignment]);
}
