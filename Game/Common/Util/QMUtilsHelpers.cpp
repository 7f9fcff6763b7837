#include "Game/Common/Util/QMUtils.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Engine/Platform/Clock.h"
#include "Engine/Platform/Random.h"
#include "Engine/Platform/SteadyClock.h"
#include "Framework/Engine/CEngine.h"
#include "Framework/Graphics/CGraphicsUtil.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Framework/Localization/FilledText.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/StoreData.h"
#include "Game/Common/Util/CensorKeywords.h"
#include "Game/Farm/Map/MapPosition.h"
#include "Game/Goods/Shop/LimitConfig.h"
#include "Library/Util/CStringHelper.h"

#include <algorithm>
#include <cmath>
#include <cstdio>
#include <cstdlib>
#include <ctime>

namespace
{
/// In which a remaining time is told, the longest first.
struct Unit
{
    int minutes;
    const char* key;
    const char* keyWithName;
};
constexpr Unit units[] = {{1440, "limited_item_day", "limited_item_purchase_day"},
                          {60, "limited_item_hour", "limited_item_purchase_hour"},
                          {1, "limited_item_minute", "limited_item_purchase_minute"}};

/// A position drawn by weight, -1 without any weight.
int draw(const std::vector<int>& weights)
{
    int64_t total = 0;
    for (const int weight : weights)
        total += std::max(weight, 0);
    if (!total)
        return -1;

    int64_t left = engine::Random::next() % total;
    for (size_t i = 0; i < weights.size(); ++i)
    {
        left -= std::max(weights[i], 0);
        if (left < 0)
            return static_cast<int>(i);
    }
    return -1;
}

/// These texts aren't shown as a name.
bool isUnprintable(const std::string& text)
{
    return text == "\x03\x78\x80\x8B" || text == "\x03\x78\x80\x8C" || text == "\x03\x78\x80\x8D";
}

bool isText(const engine::Object* object, const std::string& text)
{
    const auto* const string = dynamic_cast<const engine::String*>(object);
    return string && string->text() == text;
}
}

int QMUtils::idFromRandomMap(const std::map<int, int>& weights)
{
    std::vector<int> ids;
    std::vector<int> values;
    for (const auto& [id, weight] : weights)
    {
        ids.push_back(id);
        values.push_back(weight);
    }
    const int index = draw(values);
    return index < 0 ? 0 : ids[static_cast<size_t>(index)];
}

int QMUtils::indexFromRandomVec(const std::vector<int>& weights)
{
    const int index = draw(weights);
    return index < 0 ? -1 : index + 1;
}

float QMUtils::numberFromRandomTwoNum(float min, float max, int decimals)
{
    const float scale = std::pow(10.0f, static_cast<float>(std::max(decimals, 0)));
    const auto low = static_cast<int64_t>(scale * min);
    const auto high = static_cast<int64_t>(scale * max);
    if (low >= high)
        return min;
    return static_cast<float>(low + engine::Random::next() % (high - low)) / scale;
}

int QMUtils::getMilliCount()
{
    return static_cast<int>(engine::SteadyClock::milliseconds());
}

int QMUtils::getMilliSpan(int start)
{
    constexpr int turn = 1048576000;
    const int span = static_cast<int>(static_cast<unsigned>(getMilliCount()) - static_cast<unsigned>(start));
    return span < 0 ? span + turn : span;
}

int QMUtils::getSecondsFromGMT()
{
    const auto now = static_cast<time_t>(engine::Clock::seconds());
    tm utc{};
    gmtime_r(&now, &utc);
    return static_cast<int>(now - mktime(&utc));
}

std::string QMUtils::getDeviceTimeZone()
{
    const auto now = static_cast<time_t>(engine::Clock::seconds());
    tm local{};
    localtime_r(&now, &local);
    const auto offset = static_cast<int>(std::abs(local.tm_gmtoff));
    char text[16];
    std::snprintf(text, sizeof(text), "%c%02d%02d", local.tm_gmtoff > 0 ? '+' : '-', offset / 3600, offset / 60 % 60);
    return text;
}

std::string QMUtils::joinString(engine::Array* strings, const std::string& separator)
{
    std::string joined;
    const int count = strings ? strings->count() : 0;
    for (int i = 0; i < count; ++i)
    {
        const auto* const string = dynamic_cast<engine::String*>(strings->objectAtIndex(i));
        if (!string)
            continue;
        joined += string->text();
        if (i + 1 < count)
            joined += separator;
    }
    return joined;
}

void QMUtils::appendString(engine::String* string, const std::string& text)
{
    if (string)
        string->setText(string->text() + text);
}

void QMUtils::removeStringFromArray(engine::Array* array, const std::string& text)
{
    for (int i = array ? array->count() - 1 : -1; i >= 0; --i)
        if (isText(array->objectAtIndex(i), text))
            array->removeAt(i);
}

int QMUtils::getIndexOfObject(engine::Array* array, engine::String* string)
{
    return array ? array->indexOf(string) : -1;
}

bool QMUtils::isNumber(const std::string& text)
{
    return text.find_first_not_of("0123456789") == std::string::npos;
}

void QMUtils::copyDictionaryElements(engine::Dictionary* target, engine::Dictionary* source)
{
    if (!target || !source)
        return;
    for (const auto& [key, value] : *source)
        target->setObject(value, std::string_view(key));
}

void QMUtils::addObjectsToDictionary(engine::Dictionary* target, engine::Dictionary* source)
{
    if (source && !source->hasNumberKeys())
        copyDictionaryElements(target, source);
}

std::string QMUtils::censorString(const std::string& text)
{
    std::string censored;
    if (!isUnprintable(text))
        CensorKeywords::censor(text.c_str(), censored, GlobalData::instance()->getCensorKeywords().c_str());
    return censored;
}

int QMUtils::zIndexAtGridPoint(const MapPosition& position)
{
    return zIndexAtGridPoint(position.x, position.y);
}

engine::Point QMUtils::getPointFromString(engine::String* text)
{
    const engine::Array* const numbers = Zentik::CStringHelper::tokenizeString(text ? text->c_str() : "", ",");
    const auto numberAt = [numbers](int index)
    {
        const auto* const number = dynamic_cast<engine::String*>(numbers->objectAtIndex(index));
        return number ? number->toFloat() : 0;
    };
    return {numberAt(0), numberAt(1)};
}

engine::Point QMUtils::getScaledPointFromString(engine::String* text)
{
    const engine::Point point = getPointFromString(text);
    const float scale = Zentik::CGraphicsUtil::getScaleValueForSprite();
    return scale > 0 ? engine::Point(point.x / scale, point.y / scale) : point;
}

bool QMUtils::isIdValidForPollination(int flower, StoreData* item)
{
    const engine::Array* const flowers = item ? item->getCanCollectFlowers() : nullptr;
    if (!flowers)
        return false;
    const engine::String id(std::to_string(flower));
    return flowers->contains(&id);
}

std::string QMUtils::getDaysOrHoursString(StoreData* item, bool withName)
{
    const LimitConfig* const limit = item ? item->getLimitConfig() : nullptr;
    if (!limit)
        return {};

    const int minutes = limit->limitDuration;
    const Unit* unit = units;
    while (minutes < unit->minutes && unit->minutes > 1)
        ++unit;
    const int count = minutes / unit->minutes;

    const Zentik::CLocalizationManager* const texts = Zentik::getEngine()->getLocalizationManager();
    if (!withName)
        return texts->getStringWithInt(unit->key, count);
    return Zentik::getFilledText(unit->keyWithName, {item->getName(), std::to_string(count)});
}
