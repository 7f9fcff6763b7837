/*
 * Draws a bar whose red part is the share of a base amount that has been used up, with one number
 * for the base and one for the use. init sets the bar's size and adds the labels, the setters work
 * out texts and height, and draw only paints the result. The base must be set before the current
 * value, since setBaseMemory doesn't work out the bar again.
 */
#include "Game/UI/Widget/RealTimeMemory.h"

#include "Engine/Render/Primitives.h"
#include "Engine/Text/Label.h"
#include "Framework/Engine/CEngine.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Library/Util/CStringBuffer.h"

#include <algorithm>
#include <cmath>

namespace
{
engine::Label* addNumber(engine::Node* node, float fontSize)
{
    engine::Label* const label = engine::Label::create("", "", fontSize);
    // The middle of the top edge, so the text hangs below its position.
    label->setAnchorPoint({0.5f, 1});
    node->addChild(label);
    return label;
}

std::string toText(float memory)
{
    return std::string(Zentik::CStringBuffer<32>("%.1f", static_cast<double>(memory)));
}
}

RealTimeMemory* RealTimeMemory::create()
{
    return engine::make<RealTimeMemory>();
}

bool RealTimeMemory::init()
{
    if (!Layer::init())
        return false;
    const Zentik::CGraphicsContext* const graphics = Zentik::getEngine()->getGraphicsContext();
    m_size = {std::trunc(graphics->adjustedScale(20)), std::trunc(graphics->adjustedScale(200))};
    setCanAddToBatch(false);
    m_baseLabel = addNumber(this, graphics->adjustedFontSize(6));
    m_currentLabel = addNumber(this, graphics->adjustedFontSize(6));
    m_baseLabel->setPosition(m_size.width / 2, m_size.height);
    return true;
}

void RealTimeMemory::setBaseMemory(float memory)
{
    m_base = memory;
    m_baseLabel->setString(toText(memory));
}

void RealTimeMemory::setCurrMemory(float memory)
{
    // The value passed in is what is left of the base. Base 200 and memory 150 mean 50 used, a
    // quarter, so a bar 200 high is filled to 50.
    const float used = m_base - memory;
    m_currentLabel->setString(toText(used));
    const float height = m_base > 0 ? std::trunc(used / m_base * m_size.height) : 0;
    // More memory than the base makes the use negative; the label shows that, while the bar stays
    // at 0.
    m_barHeight = std::clamp(height, 0.0f, m_size.height);
    m_currentLabel->setPosition(m_size.width / 2, m_barHeight);
}

void RealTimeMemory::draw()
{
    engine::Primitives::setColor(0, 1, 0, 1);
    engine::Primitives::solidRect({0, 0}, {m_size.width, m_size.height});
    // Painted over the green, which remains visible above it.
    engine::Primitives::setColor(1, 0, 0, 1);
    engine::Primitives::solidRect({0, 0}, {m_size.width, m_barHeight});
    // The colour stays set after drawing, so white is put back for what is drawn next.
    engine::Primitives::setColor(1, 1, 1, 1);
}
