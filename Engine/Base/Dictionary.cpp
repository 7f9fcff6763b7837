/*
 * Keeps the entries of a dictionary in a table that its copies and walks share until the
 * dictionary is changed. Lookups read the shared table directly, while setting and removing go
 * through change(), which first makes a private copy if somebody else still holds the table.
 * Number keys are stored as their decimal text, so one search serves both kinds, and a flag is
 * true only while every key reads back as such a number. Small tables are searched from front to
 * back, larger ones through a hash index.
 */
#include "Engine/Base/Dictionary.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Values.h"
#include "Engine/Platform/Log.h"

#include <charconv>
#include <optional>
#include <vector>

namespace engine
{
namespace
{
/// The number that a text is exactly how we would write it; "07" is a text of its own.
std::optional<long> numberOf(std::string_view text)
{
    long number = 0;
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    const bool exact = error == std::errc() && end == text.data() + text.size() && std::to_string(number) == text;
    return exact ? std::optional(number) : std::nullopt;
}
}

/// Entries in order of adding. What was removed leaves a gap without value until the table is packed, so that neither
/// the entries after it nor the index move.
struct Dictionary::Table
{
    std::vector<Entry> entries;
    /// Hashed places of the entries, plus one; 0 is free. Empty while a search through all entries is as quick.
    std::vector<uint32_t> index;
    size_t count = 0;

    Table() = default;
    Table(const Table& other) : count(other.count)
    {
        // Gaps are left behind, so places in the copy can differ from those in the original. The
        // spare place lets the next add go without moving the entries.
        entries.reserve(count + 1);
        for (const Entry& entry : other.entries)
            if (entry.value)
                entries.push_back(entry);
        buildIndex();
    }
    Table& operator=(const Table&) = delete;

    Entry* find(std::string_view key)
    {
        if (index.empty())
        {
            for (Entry& entry : entries)
                if (entry.value && entry.key == key)
                    return &entry;
            return nullptr;
        }
        const size_t mask = index.size() - 1;
        // The search ends at a free slot, which exists because the index is at most half full. A
        // removed entry keeps its slot: freeing it would cut off keys that were pushed past it.
        for (size_t at = hash(key) & mask; index[at]; at = (at + 1) & mask)
        {
            Entry& entry = entries[index[at] - 1];
            if (entry.value && entry.key == key)
                return &entry;
        }
        return nullptr;
    }

    void add(std::string_view key, Object* value)
    {
        // Gaps count towards the limit too. With 32 slots the table is packed when a seventeenth
        // entry comes: 16 live ones then get 64 slots, while 8 or fewer lose the index.
        if (entries.size() >= room())
            pack();
        entries.push_back({std::string(key), value});
        ++count;
        if (!index.empty())
            enter(entries.size() - 1);
        else if (entries.size() > smallSize)
            buildIndex();
    }

private:
    static constexpr size_t smallSize = 8;

    static size_t hash(std::string_view key) { return std::hash<std::string_view>()(key); }

    /// Entries and gaps that fit before the table must be packed; the index stays at most half full.
    size_t room() const { return index.empty() ? smallSize + 1 : index.size() / 2; }

    void pack()
    {
        std::erase_if(entries, [](const Entry& entry) { return !entry.value; });
        buildIndex();
    }

    void buildIndex()
    {
        index.clear();
        if (entries.size() <= smallSize)
            return;
        // A power of two, so that a mask can wrap the slots. Three slots or more per entry: 9
        // entries need 27 and get 32, 11 need 33 and get 64.
        size_t size = 32;
        while (size < entries.size() * 3)
            size *= 2;
        index.resize(size);
        for (size_t i = 0; i < entries.size(); ++i)
            enter(i);
    }

    void enter(size_t place)
    {
        const size_t mask = index.size() - 1;
        size_t at = hash(entries[place].key) & mask;
        while (index[at])
            at = (at + 1) & mask;
        index[at] = static_cast<uint32_t>(place + 1);
    }
};

Dictionary* Dictionary::create()
{
    return autoreleased(new Dictionary);
}

Dictionary* Dictionary::create(const Dictionary* other)
{
    return autoreleased(other ? new Dictionary(*other) : new Dictionary);
}

// To be called before looking for the entry to change: one found earlier may lie in the old table,
// which others still read.
Dictionary::Table& Dictionary::change()
{
    if (!m_table)
        m_table = std::make_shared<Table>();
    else if (m_table.use_count() > 1)
        m_table = std::make_shared<Table>(*m_table);
    return *m_table;
}

void Dictionary::setObject(Object* object, std::string_view key)
{
    if (!object)
    {
        logLine(LogLevel::Error, "engine", "a dictionary was given null to keep as \"%.*s\"",
                static_cast<int>(key.size()), key.data());
        return;
    }
    // An empty dictionary chooses its kind anew, as removals leave the flag alone.
    if (count() == 0 || (m_hasNumberKeys && !numberOf(key)))
        m_hasNumberKeys = false;
    Table& table = change();
    if (Entry* const entry = table.find(key))
    {
        // The old value dies last, when the dictionary is whole again.
        const Ref<Object> replaced = std::exchange(entry->value, object);
        return;
    }
    table.add(key, object);
}

void Dictionary::setObject(Object* object, long key)
{
    const bool isFirst = count() == 0;
    setObject(object, std::string_view(std::to_string(key)));
    // Set afterwards, because the text version has just cleared it. If the object was null,
    // nothing was stored and it stays false.
    if (isFirst)
        m_hasNumberKeys = count() > 0;
}

Object* Dictionary::objectForKey(std::string_view key) const
{
    const Entry* const entry = m_table ? m_table->find(key) : nullptr;
    return entry ? entry->value.get() : nullptr;
}

Object* Dictionary::objectForKey(long key) const
{
    return objectForKey(std::string_view(std::to_string(key)));
}

void Dictionary::removeObjectForKey(std::string_view key)
{
    if (!objectForKey(key))
        return;
    Table& table = change();
    // Taking the value out makes the gap. The object is released only on return, when the count is
    // right again.
    const Ref<Object> removed = std::move(table.find(key)->value);
    --table.count;
}

void Dictionary::removeObjectForKey(long key)
{
    removeObjectForKey(std::string_view(std::to_string(key)));
}

void Dictionary::removeAll()
{
    const auto removed = std::move(m_table);
    m_table = nullptr;
}

void Dictionary::addAll(const Dictionary* other)
{
    if (!other)
        return;
    // The walk holds the table of the other, so this works even when a dictionary is added to
    // itself.
    for (const auto& [key, value] : *other)
    {
        // Going through the number version lets an empty dictionary take over the kind.
        if (other->hasNumberKeys())
            setObject(value, *numberOf(key));
        else
            setObject(value, key);
    }
}

int Dictionary::count() const
{
    return m_table ? static_cast<int>(m_table->count) : 0;
}

Array* Dictionary::allKeys() const
{
    Array* const keys = Array::create(count());
    for (const auto& [key, value] : *this)
    {
        if (m_hasNumberKeys)
            keys->addObject(Integer::create(static_cast<int>(*numberOf(key))));
        else
            keys->addObject(String::create(key));
    }
    return keys;
}

Object* Dictionary::copyWithZone(void*)
{
    return new Dictionary(*this);
}

Dictionary::Walk::Walk(std::shared_ptr<const Table> table) : m_table(std::move(table))
{
    if (m_table)
        m_entry = nextFrom(0);
}

void Dictionary::Walk::operator++()
{
    // Needs a current entry. Its pointer stays valid because the walk shares the table, so that
    // change() copies it instead.
    m_entry = nextFrom(static_cast<size_t>(m_entry - m_table->entries.data()) + 1);
}

const Dictionary::Entry* Dictionary::Walk::nextFrom(size_t place) const
{
    for (; place < m_table->entries.size(); ++place)
        if (m_table->entries[place].value)
            return &m_table->entries[place];
    return nullptr;
}
}
