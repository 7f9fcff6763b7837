/*
 * Turns pieces of server documents into engine objects, records and script data, for the loaders
 * that share these formats. The functions keep no state of their own: they write to the record,
 * request or feature they are given or look up, or return a new object. Queue errors take two
 * steps, one to decide whether they count and one to put them on the request. Upgrade materials go
 * through an engine object first, from which the second overload makes typed conditions.
 */
#include "Game/Session/WebService/InitData/ParseHelper.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Framework/DataBase.h"
#include "Framework/Scripting/CFeature.h"
#include "Framework/Scripting/CFeatureManager.h"
#include "Framework/Serialize/DataRange.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/StoreData.h"
#include "Game/Objects/UpgradeMaterials.h"
#include "Game/Session/Application/ErrorCode.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/WebService/CWebService.h"
#include "Library/Debugging/Logging.h"
#include "Library/Tracking/CTrackingService.h"

#include <cstdlib>
#include <string_view>

using engine::Array;
using engine::Dictionary;
using engine::String;
using Zentik::DataElements;
using Zentik::DataMembers;
using Zentik::IDataObject;

namespace
{
/// The texts of a list.
Array* toTexts(IDataObject* list)
{
    // Texts are kept and anything else is written as a whole number, so the list "a", 7 becomes
    // "a", "7".
    Array* const texts = Array::create(list->arraySize());
    for (IDataObject* const element : DataElements(list))
        texts->addObject(element->isString() ? String::create(element->getString())
                                             : String::createWithFormat("%d", element->tryGetInt32()));
    return texts;
}
}

void ParseHelper::parseProperties(DataBase* record, const char* key, IDataObject* value)
{
    if (!record || !key || !value)
        return;
    if (value->isString())
    {
        const char* const text = value->getString();
        // Empty texts and the literal "<null>" count as no value, and the record keeps what it
        // had.
        if (*text && std::string_view(text) != "<null>")
            record->setStringValue(key, text);
    }
    else if (value->isBool())
        record->setBoolValue(key, value->getBool(false));
    else if (value->isInt32())
        record->setIntValue(key, value->getInt32(0));
    else if (value->isDouble())
        record->setStringValue(key, String::createWithFormat("%lf", value->getDouble(0))->c_str());
    else if (value->isFloat())
        record->setFloatValue(key, value->getFloat(0));
    else if (value->isArray() && (std::string_view(key) == "deco" || std::string_view(key) == "theme"))
        record->setObject(toTexts(value), key);
}

bool ParseHelper::checkGameStateErrorInfo(IDataObject* errors)
{
    // Nothing to report for a missing or empty list. Two entries or more count as a refusal,
    // whatever their messages say.
    if (!errors || !errors->isArray() || errors->arraySize() == 0)
        return false;
    // The server has saved it before, and only its answer got lost.
    return errors->arraySize() > 1 ||
           std::string_view(errors->getArrayObject(0)->getString("message", "")) != "duplicate request";
}

// Does not tell duplicates apart, which is the job of checkGameStateErrorInfo. An entry with
// method "plant" and message "no seeds" adds "method=plant; message=no seeds;" to the text. The
// code Refused is one that LoadFarm::processError leaves in place.
void ParseHelper::processGameStateErrorInfo(CWebService* request, IDataObject* errors)
{
    if (!errors)
        return;
    std::string message;
    if (errors->isArray())
        message = "Queued requests return Error : ";
    for (IDataObject* const error : DataElements(errors))
    {
        if (!error->isDictionary())
            continue;
        message += std::string("method=") + error->getString("method", "");
        message += std::string("; message=") + error->getString("message", "") + ";";
    }
    request->setError(LogCategory::Network, ErrorCode::Refused, message.c_str());
    getApp()->getTrackingService()->fire("error_on_save_state", 1);
}

void ParseHelper::parseFeature(IDataObject* document, const char* name)
{
    if (!getApp()->getLuaService()->getEnabled())
        return;
    Zentik::CFeatureManager* const features = getApp()->getFeatureManager();
    // A feature that isn't known yet is registered first, because the lookups below use the result
    // directly.
    if (!features->getFeature(name))
        features->add(new Zentik::CFeature(name, false));
    if (IDataObject* const section = Zentik::getMember(document, name))
        features->getFeature(name)->setParsingData(section);
    // Runs even when the document has no such section; the feature just gets no new data then.
    features->performParsingForFeature(name);
}

// Two forms are read. A dictionary such as {"100": 5} gives a dictionary with the text "5" under
// "100"; an array of dictionaries gives an array of dictionaries of texts. Anything else gives
// null.
engine::Object* ParseHelper::parseUpgradeMaterials(IDataObject* document)
{
    if (!document)
        return nullptr;
    if (document->isDictionary())
    {
        Dictionary* const counts = Dictionary::create();
        for (const auto [key, value] : DataMembers(document))
            counts->setObject(String::createWithFormat("%d", value->tryGetInt32()), key);
        return counts;
    }
    if (!document->isArray())
        return nullptr;

    Array* const materials = Array::create(document->arraySize());
    for (IDataObject* const element : DataElements(document))
    {
        Dictionary* const material = Dictionary::create();
        for (const auto [key, value] : DataMembers(element))
            material->setObject(String::create(value->getString()), key);
        // Elements without members are left out, so the result can be shorter than the document.
        if (material->count() > 0)
            materials->addObject(material);
    }
    return materials;
}

void ParseHelper::parseUpgradeMaterials(IDataObject* document, UpgradeMaterials& out)
{
    for (const UpgradeCond& condition : readUpgradeMaterials(parseUpgradeMaterials(document)).getConditions())
        out.addUpgardMaterial(condition);
}

void ParseHelper::mergeStoreLang()
{
    CStoreController& catalogue = *GlobalData::instance();
    Dictionary* const items = catalogue.getStoreDict();
    Dictionary* const texts = catalogue.getStoreLang();
    if (!items || !texts)
        return;
    for (const auto& [id, object] : *items)
    {
        auto* const item = dynamic_cast<StoreData*>(object.get());
        auto* const properties = dynamic_cast<Dictionary*>(texts->objectForKey(id));
        // An item without texts is skipped, and so are texts whose id has no item.
        if (!item || !properties)
            continue;
        for (const auto& [name, value] : *properties)
        {
            if (const auto* const text = dynamic_cast<String*>(value.get()))
                item->setStringValue(name.c_str(), text->c_str());
            else
                item->setObject(value.get(), name);
        }
    }
    // The records hold the texts by now, so the separate table is no longer needed.
    catalogue.clearStoreLang();
}
