/*
 * Defines a cell made for one language. The constructor stores the language, while the other
 * members run NOT_BUILT_YET and return null, false or a default size where a result is due.
 */
#include "Game/Setting/LangCell.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"

// Gives null and doesn't reach the constructor, so no cell holds the language passed in.
LangCell* LangCell::create(const std::string&)
{
    NOT_BUILT_YET;
    return nullptr;
}

LangCell::LangCell(const std::string& language) : m_language(language) {}

bool LangCell::init()
{
    NOT_BUILT_YET;
    return false;
}

engine::Size LangCell::getCCBSize()
{
    NOT_BUILT_YET;
    return {};
}

void LangCell::onMenuSelected(engine::Object*)
{
    NOT_BUILT_YET;
}
