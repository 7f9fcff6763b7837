/*
 * Picks the way in which values get into a text and leaves the filling to the localization
 * manager.
 */
#include "Framework/Localization/FilledText.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Values.h"
#include "Framework/Engine/CEngine.h"
#include "Framework/Localization/CLocalizationManager.h"

#include <string_view>

namespace Zentik
{
const char* getFilledText(const char* key, std::initializer_list<std::string> values)
{
    // Texts with a single parameter write it in a way of their own.
    const CLocalizationManager& texts = *getEngine()->getLocalizationManager();
    // The text decides, not the count alone: a single value whose text lacks the single token goes
    // on as a list of one.
    if (values.size() == 1 &&
        std::string_view(texts.getString(key)).find(texts.getSingleParamToken()) != std::string_view::npos)
        return texts.getStringWithString(key, values.begin()->c_str());
    engine::Array* const list = engine::Array::create();
    for (const std::string& value : values)
        list->addObject(engine::String::create(value));
    return texts.getStringWithList(key, list);
}
}
