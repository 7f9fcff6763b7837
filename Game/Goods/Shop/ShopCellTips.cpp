/*
 * Supplies the texts and tips that tell the player what a shop item needs, produces or does. A tap
 * arrives in startTurn, which either removes the open tip or shows a new one: for a recipe book it
 * is built from script results, for other items from getDescpStr. isFlipIconNeeded and getDescpStr
 * both decide by type, products and landmark points, so change them together. Names are looked up
 * in GlobalData by id, and unknown ids are dropped on the way.
 */
#include "Engine/Base/Array.h"
#include "Engine/Input/Touch.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Common/Util/NumberOf.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Goods/Barn/ShopData.h"
#include "Game/Goods/Shop/ItemInfoTip.h"
#include "Game/Goods/Shop/MyTapTip.h"
#include "Game/Goods/Shop/ShopCell.h"
#include "Game/Goods/Shop/ShopLayer.h"
#include "Game/Session/Application/GameApplication.h"

#include <algorithm>
#include <cstdlib>
#include <vector>

using engine::Array;

namespace
{
constexpr int charactersPerLine = 20;

bool isOneOf(const std::string& type, std::initializer_list<const char*> types)
{
    return std::find(types.begin(), types.end(), type) != types.end();
}

/// Of those that the catalogue knows.
std::vector<std::string> getNames(const Array* ids)
{
    std::vector<std::string> names;
    for (const int id : numbersOf(ids))
        if (const StoreData* const item = GlobalData::instance()->getStoreData(id))
            names.push_back(item->getName());
    return names;
}

// The separator is added only once there is text before it: "corn" and "milk" with ", " give
// "corn, milk", and a leading empty name leaves no stray comma.
std::string join(const std::vector<std::string>& names, const char* separator)
{
    std::string text;
    for (const std::string& name : names)
        text += (text.empty() ? "" : separator) + name;
    return text;
}

std::string wrap(const std::string& text)
{
    return GameUtil::getWrapedUTF8String(text, 0, charactersPerLine);
}

// Each part is wrapped by itself, so the line breaks set here stay in place whatever the length of
// the parts before them.
std::string describePlant(ShopData& item)
{
    std::string text =
        wrap(std::string(Zentik::localized("product")) + "\n" + join(getNames(item.get_all_products()), ", "));
    // A value of zero or less adds no line, so plants without the setting show just their
    // products.
    const auto addLine = [&text](const char* key, int value)
    {
        if (value > 0)
            text += "\n" + wrap(std::string(Zentik::localized(key)) + " " + std::to_string(value));
    };
    // std::atoi gives 0 for text without a leading number, which makes addLine skip the line.
    addLine("wood_collect_times", std::atoi(item.getStringValue("wood_harvest_time")));
    if (item.getType() == "trees")
        addLine("store_tree_recommend", item.getIntValue("recommend"));
    return text;
}

/// One of each group is enough: "corn, wheat; milk".
std::string getFood(ShopData& item)
{
    // Flowers take precedence: if there are any, the raw materials aren't read at all.
    if (const Array* const flowers = item.getCanCollectFlowers(); flowers->count() > 0)
        return join(getNames(flowers), ", ");
    std::vector<std::string> groups;
    for (engine::Object* const group : *item.get_all_rawMaterials())
        groups.push_back(join(getNames(dynamic_cast<Array*>(group)), ", "));
    return join(groups, "; ");
}

/// The script's list of results, or an empty one.
CLuaHelper::Values askStove(const char* function, int bookId)
{
    CLuaHelper::Values results;
    CLuaHelper::executeGlobalFunction("stove/controller.lua", function, {bookId}, results, 1);
    const auto* const list = results.empty() ? nullptr : results[0].as<CLuaHelper::Values>();
    // The list is returned as a copy, because the local results end with this call.
    return list ? *list : CLuaHelper::Values();
}

// Lists the materials one to a line, and adds the power as a row with an icon below them.
MyTapTip* makeBookTip(StoreData& book, engine::Object* creator)
{
    constexpr float iconScale = 0.45f;
    std::vector<std::string> names;
    // The script's ids are turned into text and parsed again, so it may return them as strings.
    for (const engine::LuaValue& id : askStove("getMaterialList", book.getId()))
        if (const StoreData* const item =
                GlobalData::instance()->getStoreData(std::atoi(CLuaHelper::getStringValue(id).c_str())))
            names.push_back(item->getName());
    MyTapTip* const tip =
        MyTapTip::create(join(names, "\n").c_str(), Zentik::localized("stove_store_des_materials"), creator);
    const CLuaHelper::Values power = askStove("getTimeAndPower", book.getId());
    // The row needs exactly one value back from the script; with none or several the tip shows the
    // materials alone.
    if (tip && power.size() == 1)
        addTipRow(*tip, {{"kitchen_power.png", std::to_string(CLuaHelper::getIntValue(power[0]))}}, iconScale);
    return tip;
}
}

// A "gear" with products but no description falls through to the last line, where only landmark
// points can still earn it the icon. A "currency" item gets none for its description alone.
bool ShopCell::isFlipIconNeeded(ShopData* item)
{
    if (!item)
        return false;
    const std::string type = item->getType();
    const bool hasDescription = !item->getDesc().empty();
    if (item->get_all_products()->count() > 0 &&
        (isOneOf(type, {"animals", "trees", "seeds"}) || (type == "gear" && hasDescription)))
        return true;
    return item->getMaxUpDevPoint() >= 1 || (type != "currency" && hasDescription);
}

// The order of the checks matters: items without products are settled first, by landmark points or
// description, and "gear" leaves before the product texts are built. What remains is a plant, or a
// producer with food and products.
std::string ShopCell::getDescpStr(ShopData* item)
{
    if (!item)
        return "";
    const std::string type = item->getType();
    if (item->get_all_products()->count() == 0)
        return item->getMaxUpDevPoint() >= 1 ? getApp()->getLocalizationManager()->getStringWithInt(
                                                   "sf_landmark_purchase_tip", item->getMaxUpDevPoint())
                                             : item->getDesc();
    if (type == "gear")
        return item->getDesc();
    if (type == "trees" || type == "seeds")
        return describePlant(*item);
    return std::string(Zentik::localized("food")) + " " + getFood(*item) + "\n" + Zentik::localized("product") + " " +
           join(getNames(item->get_all_products()), ", ");
}

// The strip at the bottom of the body doesn't count as touched. With a body of 100 by 150 and a
// scaled strip of 20, only heights from 20 to 150 answer. The touch is converted to the body's own
// space first, so scrolling doesn't shift the area.
bool ShopCell::isTouched(engine::Touch* touch)
{
    constexpr float buttonHeight = 20;
    if (!m_body)
        return false;
    const float bottom = getApp()->getGraphicsContext()->adjustedScale(buttonHeight);
    const engine::Size& size = m_body->getContentSize();
    return engine::Rect({0, bottom}, {size.width, size.height - bottom})
        .contains(m_body->convertTouchToNodeSpace(touch));
}

// A touch that scrolled the list isn't taken as a tap, and an item with nothing more to read stays
// silent, as the sound comes after these checks.
void ShopCell::startTurn(engine::Touch* touch)
{
    ShopLayer* const window = getShopLayer();
    if (!m_shopData || !window || QMUtils::isParentScrollLayerMoved(this) || !hasMoreToRead())
        return;
    playClick();
    // A second tap on the same cell closes its tip and opens nothing new.
    if (findItemInfoTip(window, this))
        return removeItemInfoTip(window);
    showItemInfoTip(window,
                    m_shopData->getType() == "stovebook" ? makeBookTip(*m_shopData, this)
                                                         : makeItemInfoTip(getDescpStr(m_shopData), *m_shopData, this),
                    touch->getLocation());
}

void ShopCell::removeTapTip()
{
    removeItemInfoTip(getShopLayer());
}

/// A preview of a decoration that combines, which is the scripts'.
void ShopCell::onBtnTips(engine::Object* sender)
{
    const auto* const button = dynamic_cast<engine::Node*>(sender);
    if (!m_shopData || !button)
        return;
    // The cell's own tip goes first, so that it doesn't stay open beside the preview.
    removeTapTip();
    // An empty point stands for the button's anchor, so the script receives that spot in world
    // coordinates.
    const engine::Point place = button->convertToWorldSpaceAR({});
    CLuaHelper::Values results;
    CLuaHelper::executeGlobalFunction("discountdata/controller.lua", "popPreviewLayerForCombineDecoration",
                                      {m_shopData->getId(), static_cast<double>(place.x), static_cast<double>(place.y)},
                                      results, 0);
}
