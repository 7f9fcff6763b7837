/*
 * Builds an item bubble whose warning line is a catalogue field with its placeholders filled in.
 * The constructor leaves the warning empty; init fetches it through addFieldTips before the
 * background and the texts are made.
 */
#include "Game/UI/Tip/CSpecificTapTips.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Values.h"
#include "Engine/Text/Label.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/StoreData.h"
#include "Game/UI/Tip/TapTipsUtil.h"
#include "Library/Util/Text.h"

namespace
{
/// From the last one down, since "__val1" is also the beginning of "__val10".
void fillIn(std::string& text, const engine::Array& values)
{
    // In "__val10 of __val1", going upwards would turn the first mark into value 1 followed by a
    // stray 0. Entries that are no strings leave their mark in place, and a value that itself
    // contains a lower mark gets it filled in too.
    for (int i = values.count() - 1; i >= 0; --i)
        if (const auto* const value = dynamic_cast<engine::String*>(values.objectAtIndex(i)))
            Zentik::replaceAll(text, ("__val" + std::to_string(i)).c_str(), value->c_str());
}
}

CSpecificTapTips* CSpecificTapTips::create(int itemId, const char* fieldKey, engine::Array* values,
                                           const char* defaultText, const char* tips, const char* name)
{
    auto* const bubble = new CSpecificTapTips(itemId, fieldKey, values, defaultText, tips, name);
    return replaceCurrent(bubble) ? bubble : nullptr;
}

CSpecificTapTips::CSpecificTapTips(int itemId, const char* fieldKey, engine::Array* values, const char* defaultText,
                                   const char* tips, const char* name)
    : CMaterialTapTipsLayerWithWarningMsg(itemId, "", tips, name), m_fieldKey(fieldKey ? fieldKey : ""),
      m_defaultText(defaultText ? defaultText : ""), m_values(values)
{
}

bool CSpecificTapTips::init()
{
    if (!Layer::init() || !addFieldTips() || !addTipsBackground() || !addTipsMessage())
        return false;
    setCloseTime(usualCloseTime);
    return true;
}

bool CSpecificTapTips::addFieldTips()
{
    // Without an item only the caller's tips count; the field, the default and the values are not
    // used.
    if (m_itemId <= 0)
        return !m_tips.empty();
    StoreData* const item = GlobalData::instance()->getStoreData(m_itemId);
    if (!item || item->getName().empty())
        return false;
    // The catalogue's name replaces the one the caller gave.
    m_name = item->getName();
    m_warning = item->getStringValue(m_fieldKey.c_str());
    // The default stands in for an empty field before the values are filled in, so it may hold
    // marks as well.
    if (m_warning.empty())
        m_warning = m_defaultText;
    if (m_values)
        fillIn(m_warning, *m_values);
    // The item's own hint replaces the caller's tips only when there is a warning line too. If
    // both are empty, the bubble fails.
    if (const std::string hint = TapTipsUtil::getTapTips(item); !m_warning.empty() && !hint.empty())
        m_tips = hint;
    return !m_tips.empty();
}

bool CSpecificTapTips::addTipsMessage()
{
    if (!CMaterialTapTipsLayerWithWarningMsg::addTipsMessage())
        return false;
    // Done after the base has made its texts, so this colour wins.
    m_thirdLabel->setColor(CFontManager::shareFontManager()->getBodyTextFont(false).color);
    return true;
}

void CSpecificTapTips::setPosition(const engine::Point& position)
{
    Node::setPosition(position);
    adjustTapTipsPosition(position);
}
