/*
 * Judges and reports the errors that come back for queued requests, next to parsing helpers marked
 * NOT_BUILT_YET. checkGameStateErrorInfo decides whether a list holds a real error;
 * processGameStateErrorInfo joins the entries into one message, sets it on the request and fires a
 * tracking event.
 */
#include "Game/WebService/InitData/ParseHelper.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Framework/Serialize/IDataObject.h"
#include "Game/Application/GameApplication.h"
#include "Game/WebService/CWebService.h"
#include "Library/Debugging/Logging.h"
#include "Library/Tracking/CTrackingService.h"

#include <string_view>

void ParseHelper::setErrorForGetInitData(int, int, const char*)
{
    NOT_BUILT_YET;
}

void ParseHelper::parseProperties(DataBase*, const char*, Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

// Null, a non-array and an empty array count as no error. One "duplicate request" gives false, but
// two of them give true, because only a single entry is compared. An entry without a message reads
// as "" and gives true.
bool ParseHelper::checkGameStateErrorInfo(Zentik::IDataObject* errors)
{
    if (!errors || !errors->isArray() || errors->arraySize() == 0)
        return false;
    // The server has saved it before, and only its answer got lost.
    return errors->arraySize() > 1 ||
           std::string_view(errors->getArrayObject(0)->getString("message", "")) != "duplicate request";
}

// Doesn't call checkGameStateErrorInfo itself: whatever non-null list arrives is reported, even an
// empty one.
void ParseHelper::processGameStateErrorInfo(CWebService* request, Zentik::IDataObject* errors)
{
    if (!errors)
        return;
    std::string message;
    if (errors->isArray())
        message = "Queued requests return Error : ";
    for (int i = 0; i < errors->arraySize(); ++i)
    {
        Zentik::IDataObject* const error = errors->getArrayObject(i);
        // An entry that isn't a dictionary has no method or message to read; it is left out of the
        // text but doesn't stop the report.
        if (!error->isDictionary())
            continue;
        // For an entry with method "plant" and message "bad" this adds "method=plant;
        // message=bad;". Missing fields leave their place empty.
        message += std::string("method=") + error->getString("method", "");
        message += std::string("; message=") + error->getString("message", "") + ";";
    }
    constexpr int actionsRefused = 1030006;
    request->setError(LogCategory::Network, actionsRefused, message.c_str());
    getApp()->getTrackingService()->fire("error_on_save_state", 1);
}

void ParseHelper::parseFeature(Zentik::IDataObject*, const char*)
{
    NOT_BUILT_YET;
}

engine::Object* ParseHelper::parseUpgradeMaterials(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
    return nullptr;
}

// Fills a caller's UpgradeMaterials, whereas the overload above returns an object pointer that may
// be null.
void ParseHelper::parseUpgradeMaterials(Zentik::IDataObject*, UpgradeMaterials&)
{
    NOT_BUILT_YET;
}

void ParseHelper::mergeStoreLang()
{
    NOT_BUILT_YET;
}
