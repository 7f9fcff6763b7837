/*
 * Stores each distinct text once and counts its users, and parses field texts into dictionaries.
 * The pool is an open hash table of pointers to blocks that hold a count, a hash and the text
 * itself. Taking a text finds or makes its block, and giving it back reaches the block from the
 * text pointer alone, touching the table only when the last user goes. The dictionary methods
 * build on the text splitting helpers and don't use the pool directly.
 */
#include "Framework/DataBase.h"

#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Library/Util/CUtils.h"
#include "Library/Util/Lasting.h"
#include "Library/Util/Text.h"

#include <algorithm>
#include <cstdint>
#include <cstdlib>
#include <cstring>
#include <new>
#include <utility>
#include <vector>

using engine::Dictionary;
using engine::String;

namespace
{
/// A text that fields share, right behind what is known of it: so a field gives it back without a search.
struct SharedText
{
    // Valid only for a pointer that TextPool::take() returned, since it steps back over the header
    // in front of the text.
    static SharedText* of(const char* text)
    {
        return reinterpret_cast<SharedText*>(const_cast<char*>(text) - sizeof(SharedText));
    }
    char* text() { return reinterpret_cast<char*>(this + 1); }

    uint32_t users;
    uint32_t hash; ///< 0 once the pool has forgotten the text
};

/// All texts that can be shared, by their content.
class TextPool
{
public:
    const char* take(const char* text)
    {
        size_t length = 0;
        const uint32_t hash = hashOf(text, length);
        // Growing before the search guarantees a free slot, without which the loop below would not
        // end for an unknown text. The first call makes 64 slots; with 32 texts in them, 64 < 66
        // doubles the table to 128.
        if (m_slots.size() < 2 * (m_count + 1))
            resize(std::max<size_t>(64, 2 * m_slots.size()));

        size_t place = hash & mask();
        for (; m_slots[place].text; place = next(place))
        {
            SharedText* const known = m_slots[place].text;
            // Comparing the hashes first spares most string comparisons; equal hashes alone don't
            // prove equal texts.
            if (m_slots[place].hash != hash || std::strcmp(known->text(), text) != 0)
                continue;
            ++known->users;
            return known->text();
        }

        // Header, characters and closing zero share one block from malloc, so a single free() in
        // giveBack() releases them all.
        auto* const fresh = new (std::malloc(sizeof(SharedText) + length + 1)) SharedText{1, hash};
        std::memcpy(fresh->text(), text, length + 1);
        m_slots[place] = {fresh, hash};
        ++m_count;
        return fresh->text();
    }

    void giveBack(const char* text)
    {
        SharedText* const known = SharedText::of(text);
        if (--known->users > 0)
            return;
        // A text with hash 0 has no slot any more, so looking for it in forget() would never find
        // it.
        if (known->hash)
            forget(*known);
        std::free(known);
    }

    /// What one field alone uses is its own from now on.
    void forgetSingleUsers()
    {
        for (Slot& slot : m_slots)
        {
            // The block stays alive for its one user. A later take() of the same content makes a
            // new block, as the table no longer leads to this one.
            if (!slot.text || slot.text->users > 1)
                continue;
            slot.text->hash = 0;
            // Emptying slots like this breaks the probe chains of others. The resize() at the end
            // places all remaining texts anew and so mends them.
            slot = {};
            --m_count;
        }
        size_t size = 64;
        while (size < 2 * (m_count + 1))
            size *= 2;
        resize(size);
    }

private:
    struct Slot
    {
        SharedText* text = nullptr;
        uint32_t hash = 0;
    };

    static uint32_t hashOf(const char* text, size_t& length)
    {
        uint32_t hash = 0;
        const char* end = text;
        for (; *end; ++end)
            hash = (hash ^ static_cast<unsigned char>(*end)) * 0x01000193;
        length = static_cast<size_t>(end - text);
        // The low bits choose the place, and 0 has a meaning of its own.
        hash ^= hash >> 15;
        return hash ? hash : 1;
    }

    size_t mask() const { return m_slots.size() - 1; }
    size_t next(size_t place) const { return (place + 1) & mask(); }

    // The size must be a power of 2, as mask() relies on it, and larger than the number of texts.
    // The hashes in the slots suffice to place them again.
    void resize(size_t size)
    {
        const std::vector<Slot> old = std::exchange(m_slots, std::vector<Slot>(size));
        for (const Slot& slot : old)
        {
            if (!slot.text)
                continue;
            size_t place = slot.hash & mask();
            while (m_slots[place].text)
                place = next(place);
            m_slots[place] = slot;
        }
    }

    void forget(const SharedText& text)
    {
        size_t hole = text.hash & mask();
        while (m_slots[hole].text != &text)
            hole = next(hole);
        --m_count;
        // Those behind move up, so that every search still ends at the first free place.
        for (size_t place = next(hole); m_slots[place].text; place = next(place))
        {
            const size_t wanted = m_slots[place].hash & mask();
            // An entry may stay if its wanted place lies behind the hole. With the hole at 5 and
            // an entry at 7, one that wants 6 stays (1 < 2), but one that wants 4 moves to 5 (3 is
            // not below 2). The mask keeps the distances right across the end of the table.
            if (((place - wanted) & mask()) < ((place - hole) & mask()))
                continue;
            m_slots[hole] = m_slots[place];
            hole = place;
        }
        m_slots[hole] = {};
    }

    std::vector<Slot> m_slots; ///< at most half of them are taken; their number is a power of 2
    size_t m_count = 0;
};

constinit Zentik::Lasting<TextPool> sharedTexts;

/// "name=value", where the value may be missing.
struct Assignment
{
    explicit Assignment(const std::string& text)
    {
        // Only the first sign divides: "a=b=c" gives the name "a" and the value "b=c". Without a
        // sign, the whole text is the name.
        const size_t equals = text.find('=');
        name = text.substr(0, equals);
        if (equals != std::string::npos)
            value = text.substr(equals + 1);
    }

    std::string name;
    std::string value;
};

std::vector<Assignment> assignmentsIn(const std::string& text)
{
    std::vector<std::string> pieces;
    Zentik::stringSplit(text.c_str(), ";", pieces);
    return {pieces.begin(), pieces.end()};
}
}

// Each call adds a user, so it needs one removeValueStr() with the returned pointer.
const char* DataBase::getValueStr(const char* text)
{
    return sharedTexts->take(text);
}

void DataBase::removeValueStr(const char* text)
{
    sharedTexts->giveBack(text);
}

void DataBase::purgeSharedStrValue()
{
    sharedTexts->forgetSingleUsers();
}

Dictionary* DataBase::getDicValue(const char* name) const
{
    Dictionary* const result = Dictionary::create();
    const char* const text = getPropertyByName(name);
    if (!text || std::strlen(text) < 2)
        return result;

    // The first and last characters are dropped as brackets, whatever they are: "{a=1;b=2}" leaves
    // "a=1;b=2", which gives "1" under "a" and "2" under "b".
    std::string inner(text + 1, std::strlen(text) - 2);
    Zentik::CUtils::trimStr(inner.c_str(), inner);
    Zentik::removeCharsFromString(inner, "()");
    for (const Assignment& assignment : assignmentsIn(inner))
        result->setObject(String::create(assignment.value), assignment.name);
    return result;
}

Dictionary* DataBase::getDicValueFromArray(const char* name) const
{
    if (!name)
        return nullptr;

    std::string text;
    Zentik::CUtils::trimStr(getStringValue(name), text);
    Zentik::removeCharsFromString(text, "(),");
    std::vector<std::string> groups;
    Zentik::stringSplit(text.c_str(), "{}", groups);

    Dictionary* const result = Dictionary::create();
    for (const std::string& group : groups)
    {
        const std::vector<Assignment> assignments = assignmentsIn(group);
        // The names in a group don't matter, only the order: a group with k=x and v=3 adds "3"
        // under "x". Groups with fewer than two assignments are skipped.
        if (assignments.size() >= 2)
            result->setObject(String::create(assignments[1].value), assignments[0].value);
    }
    return result;
}
