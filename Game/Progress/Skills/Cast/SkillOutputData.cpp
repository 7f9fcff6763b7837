/*
 * Reads the numbers of a skill script out of a dictionary that holds them as texts. The getters
 * share the helpers below, which accept a null dictionary, so a call before init gives 0 or adds
 * nothing.
 */
#include "Game/Progress/Skills/Cast/SkillOutputData.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Values.h"

namespace
{
/// Scripts give all numbers as texts.
int readNumber(const engine::Object* value)
{
    const auto* const text = dynamic_cast<const engine::String*>(value);
    return text ? text->toInt() : 0;
}

int readNumber(const engine::Dictionary* output, const char* key)
{
    return output ? readNumber(output->objectForKey(key)) : 0;
}

void readNumbers(const engine::Dictionary* output, const char* key, std::vector<int>& numbers)
{
    const auto* const list = output ? dynamic_cast<engine::Array*>(output->objectForKey(key)) : nullptr;
    if (!list)
        return;
    // Entries that are no texts are skipped, not counted as 0: a list of "12", a nested table and
    // "7" adds 12 and 7.
    for (const engine::Object* const entry : *list)
        if (dynamic_cast<const engine::String*>(entry))
            numbers.push_back(readNumber(entry));
}
}

bool SkillOutputData::init(engine::Dictionary* output)
{
    if (!output)
        return false;
    m_output = engine::Dictionary::create(output);
    return true;
}

int SkillOutputData::getValue() const
{
    return readNumber(m_output, "value");
}

void SkillOutputData::getTargetId(std::vector<int>& ids) const
{
    readNumbers(m_output, "producer_ids", ids);
}

void SkillOutputData::getBlackIds(std::vector<int>& ids) const
{
    readNumbers(m_output, "product_black_ids", ids);
}

int SkillOutputData::getNum() const
{
    const int number = readNumber(m_output, "num");
    // A num of 0 counts as absent, so num "0" with product_num "3" gives 3.
    return number != 0 ? number : readNumber(m_output, "product_num");
}

float SkillOutputData::getExtraCoinRate() const
{
    return static_cast<float>(readNumber(m_output, "extra_coins_rate"));
}
