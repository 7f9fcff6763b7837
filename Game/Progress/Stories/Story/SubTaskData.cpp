/*
 * Works out the amounts and the display text of a subtask. On the first call getText() fills the
 * marks in the raw text and stores the result as "formatted_text", which later calls return
 * directly. Setting the total or the filter after that doesn't change the stored text.
 */
#include "Game/Progress/Stories/Story/SubTaskData.h"

#include "Game/Common/GlobalData.h"
#include "Game/Common/StoreData.h"
#include "Game/Goods/Shop/PayMethod.h"
#include "Library/Util/Text.h"

#include <string>
#include <string_view>
#include <vector>

namespace
{
/// Puts the name of the item in the place of the mark, when there is one.
void fillInName(std::string& text, const char* mark, const std::string& itemId)
{
    const StoreData* const item = itemId.empty() ? nullptr : GlobalData::instance()->getStoreData(itemId);
    if (item && !item->getName().empty())
        Zentik::replaceAll(text, mark, item->getName().c_str());
}
}

int SubTaskData::getTotal() const
{
    const int total = getIntValue("total");
    // Only the pair of type "current_user" and filter "coins" is a price and goes through
    // getCoinsToPay(); other totals are plain counts.
    const bool isPrice = std::string_view(getType()) == "current_user" && std::string_view(getFilter()) == "coins";
    return isPrice ? getCoinsToPay(total) : total;
}

int SubTaskData::getSpendRp() const
{
    return getGemsToPay(getIntValue("spend_rp"));
}

const char* SubTaskData::getText()
{
    const char* const formatted = getStringValue("formatted_text");
    if (*formatted)
        return formatted;
    std::string text = getStringValue("text");
    if (text.empty())
        return "";

    // Tests the raw property, so that without a total the mark stays in place instead of turning
    // into a number.
    const char* const total = getPropertyByName("total");
    if (total && *total)
        Zentik::replaceAll(text, "__total", std::to_string(getTotal()).c_str());
    fillInName(text, "__filter", getFilter());
    std::vector<std::string> property;
    Zentik::stringSplit(getProperties(), ":", property);
    // The item id is the second piece: in "a:12" it is "12".
    if (property.size() >= 2)
        fillInName(text, "__properties", property[1]);
    setStringValue("formatted_text", text.c_str());
    // Read back from the store because the local string ends with this call, and a pointer into it
    // would dangle.
    return getStringValue("formatted_text");
}
