#include "Framework/UI/CUIContextAndroid.h"

#include "Library/Platform/JNIEnvPtr.h"
#include "Library/Util/CStringHelper.h"

#include <cmath>
#include <cstdlib>

namespace Zentik
{
/// The Java side answers "width+height".
engine::Size CUIContextAndroid::getActualContentSize(const char* text, const char* font, int size,
                                                     const engine::Size& constraint)
{
    if (CStringHelper::isNullOrEmpty(text) || CStringHelper::isNullOrEmpty(font))
        return {};
    const std::string width = std::to_string(static_cast<int>(std::floor(constraint.width)));
    const std::string answer =
        engine::java::call(nativeUtils, "getActualContentSize", std::string(), text, font, std::to_string(size), width);
    const size_t plus = answer.find('+');
    if (plus == std::string::npos)
        return {};
    return {std::ceil(std::strtof(answer.c_str(), nullptr)), std::ceil(std::strtof(&answer[plus + 1], nullptr))};
}

bool CUIContextAndroid::isUTF8String(const char* buffer, int length)
{
    for (int place = 0; place < length;)
    {
        const int character = characterLength(buffer + place, length - place);
        if (!character)
            return false;
        place += character;
    }
    return true;
}
}
