/*
 * Fills the balloon's context from a section of parsed data: its times, whether it was taken, its
 * id, title and languages. What the balloon brings isn't read here. A text or flag of the wrong
 * type is passed over, and the context is cleared when the player changes.
 */
#include "Game/Offers/Balloon/GetInitData_RCBalloon.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Values.h"
#include "Framework/Serialize/DataRange.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/OnPlayerChange.h"
#include "Game/Offers/Balloon/RCBalloonContext.h"
#include "Game/Offers/Balloon/RCBalloonController.h"

using Zentik::getMember;
using Zentik::IDataObject;

namespace
{
/// Null for all but a text.
engine::String* getText(IDataObject* section, const char* key)
{
    IDataObject* const value = getMember(section, key);
    return value && value->isString() ? engine::String::create(value->getString()) : nullptr;
}

const OnPlayerChange forgetBalloon([] { controllers()->getRCBalloonController()->getRCBalloonContext()->reset(); });
}

void GetInitData_RCBalloon::parse(IDataObject* section)
{
    // Anything but a dictionary leaves the earlier balloon as it was.
    if (section && section->isDictionary())
        parseRCBalloon(section);
}

void GetInitData_RCBalloon::parseRCBalloon(IDataObject* section)
{
    RCBalloonContext& balloon = *controllers()->getRCBalloonController()->getRCBalloonContext();
    // Cleared first, so a missing key means the default and not an older balloon's value. Without
    // "end_time" the end stays 0, and the balloon isn't shown.
    balloon.reset();
    if (section->hasKey("start_time"))
        balloon.setStartTime(section->tryGetInt64("start_time"));
    if (section->hasKey("end_time"))
        balloon.setEndTime(section->tryGetInt64("end_time"));
    if (IDataObject* const hasGot = getMember(section, "has_got"); hasGot && hasGot->isBool())
        balloon.setHasGotReward(hasGot->getBool(false));
    if (engine::String* const id = getText(section, "activity_id"))
        balloon.setActivityId(id);
    if (engine::String* const title = getText(section, "title"))
        balloon.setRCBalloonDescStr(title);
    // With no language listed, languageAllowed() finds no match and the balloon doesn't show.
    for (IDataObject* const language : Zentik::DataElements(section->getObject("languages_allowed")))
        if (language->isString() && balloon.getLanArray())
            balloon.getLanArray()->addObject(engine::String::create(language->getString()));
}
