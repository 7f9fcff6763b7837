#include "Framework/Localization/FilledText.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Values.h"
#include "Framework/Engine/CEngine.h"
#include "Framework/Localization/CLocalizationManager.h"

namespace Zentik
{
const char* getFilledText(const char* key, std::initializer_list<std::string> values)
{
    engine::Array* const list = engine::Array::create();
    for (const std::string& value : values)
        list->addObject(engine::String::create(value));
    return getEngine()->getLocalizationManager()->getStringWithList(key, list);
}
}
