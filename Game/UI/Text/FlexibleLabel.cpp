#include "Game/UI/Text/FlexibleLabel.h"

#include "Engine/Platform/NotBuiltYet.h"

void FontInfo::reset(const CFontManager::fontConfig&)
{
    NOT_BUILT_YET;
}

bool FontInfo::parseProperty(const std::string&, const std::string&)
{
    NOT_BUILT_YET;
    return false;
}

bool parseKeyString(const std::string&, FontInfo&)
{
    NOT_BUILT_YET;
    return false;
}

engine::Label* createLabel(const std::string&, const FontInfo&)
{
    NOT_BUILT_YET;
    return nullptr;
}

FlexibleLabel* FlexibleLabel::create(const char*, const engine::Size&, const CFontManager::fontConfig*)
{
    NOT_BUILT_YET;
    return nullptr;
}

bool FlexibleLabel::initWithString(const char*, const engine::Size&, const CFontManager::fontConfig*)
{
    NOT_BUILT_YET;
    return false;
}

void FlexibleLabel::setString(const char*)
{
    NOT_BUILT_YET;
}

void FlexibleLabel::setFontSize(int, bool)
{
    NOT_BUILT_YET;
}

void FlexibleLabel::setWordWrap(bool)
{
    NOT_BUILT_YET;
}

void FlexibleLabel::setAlignment(int)
{
    NOT_BUILT_YET;
}

void FlexibleLabel::refreshContent()
{
    NOT_BUILT_YET;
}

void FlexibleLabel::horizonAlign()
{
    NOT_BUILT_YET;
}

void FlexibleLabel::doAlign(engine::Node*, int, float, float)
{
    NOT_BUILT_YET;
}
