/*
 * Replaces the known mystery boxes with those in a section of data. The section maps each box id
 * to an array of dictionaries, one for each possible reward, and parse turns each entry into a
 * MysteryBoxData for the controller's context. Wrong data is logged and passed over instead of
 * stopping the whole load.
 */
#include "Game/Goods/GiftBox/MysteryBox/GetInitData_MysteryBox.h"

#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Framework/Serialize/DataRange.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Goods/GiftBox/MysteryBox/MysteryBoxController.h"
#include "Game/Goods/GiftBox/MysteryBox/MysteryBoxData.h"
#include "Game/Session/Application/GameApplication.h"
#include "Library/Debugging/Logging.h"

#include <cstdlib>

using Zentik::DataMembers;
using Zentik::IDataObject;

namespace
{
template <class... A> void warn(const char* format, A... arguments)
{
    getApp()->getDefaultLogger()->writeFormatLog(Zentik::LogWarning, LogCategory::MysteryBox, format, arguments...);
}

/// The items up to the first wrong one.
void readItems(IDataObject* items, MysteryBoxData& box)
{
    for (IDataObject* const item : Zentik::DataElements(items))
    {
        if (!item->isDictionary())
            return warn("MysteryBox: the %d id item random info inside is not dictionary", box.getId());
        engine::Dictionary* const texts = engine::Dictionary::create();
        // All values are kept as text, whatever they mean.
        for (const auto [key, value] : DataMembers(item))
            texts->setObject(engine::String::create(value->getString()), key);
        box.addRandomItem(texts);
    }
}
}

void GetInitData_MysteryBox::parse(IDataObject* section)
{
    if (!section || !section->isDictionary())
        return warn("%s", "parseMysteryBox: parseMysteryBox data missing");
    if (section->dictSize() == 0)
        return warn("%s", "parseMysteryBox: allKeys data missing");
    MysteryBoxContext& boxes = *controllers()->getMysteryBoxController()->getMysteryBoxContext();
    // Comes after the checks, so a missing or empty section leaves the earlier boxes in place.
    boxes.reset();
    for (const auto [id, items] : DataMembers(section))
    {
        auto* const box = engine::autoreleased(new MysteryBoxData);
        box->setId(std::atoi(id));
        if (!items->isArray())
        {
            warn("MysteryBox: the %d id item random info is not array", box->getId());
            continue;
        }
        readItems(items, *box);
        // Called once all items are in and before the box can be found in the context.
        box->setItemRate();
        boxes.addMBoxData(box);
    }
}
