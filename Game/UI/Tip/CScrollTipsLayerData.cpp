/*
 * Creates and fills the hint data that scripts supply, turning null texts into empty ones.
 */
#include "Game/UI/Tip/CScrollTipsLayerData.h"

namespace
{
std::string textOf(const char* text)
{
    // A std::string must not be built from a null pointer.
    return text ? text : "";
}
}

CScrollTipsDataLua* CScrollTipsDataLua::create()
{
    const auto data = new CScrollTipsDataLua;
    data->init();
    return data;
}

bool CScrollTipsDataLua::init()
{
    return true;
}

void CScrollTipsDataLua::addTipsData(int index, const char* icon, const char* text, const char* caption)
{
    CScrollTipsLayerData::addTipsData(index, {textOf(icon), textOf(text), textOf(caption)});
}

void CScrollTipsDataLua::setTitle(const char* title)
{
    setScrollTipsLayerTitle(textOf(title));
}
