/*
 * Builds a tree of String, Array and Dictionary objects from the bytes of a binary property list.
 * The trailer at the end of the bytes tells how to read the offset table and which object is the
 * top one, so readAll takes it in first. From the top, readObject finds an object's offset, reads
 * its head and picks a reader by kind; the readers of lists come back to it through readMember. An
 * object that can't be read gives null, which each list passes up, so one broken member makes the
 * whole result null.
 */
#include "Engine/Files/BinaryPropertyList.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Engine/Files/Base64.h"
#include "Engine/Platform/Unicode.h"

#include <bit>
#include <cmath>
#include <ctime>
#include <optional>

namespace engine
{
namespace
{
// Also stops a list that contains itself, before the recursion uses up the stack.
constexpr int deepestNesting = 256;
/// Lists may name one object many times, so a small broken file could ask for more than memory holds. What honest files
/// unfold to stays within this.
constexpr size_t mostMemory(size_t fileSize)
{
    // For a file of 1 MiB this is 16 + 64 = 80 MiB.
    return (16 << 20) + 64 * fileSize;
}
// Charged for an object on top of its count, so that even empty ones use up the allowance.
constexpr size_t valueSize = 32;

/// Seconds since 2001, as XML lists write it.
String* dateText(double seconds)
{
    constexpr double from1970To2001 = 978307200;
    constexpr double year9999 = 253402300799;
    // Rounds down before 1970 as well, where a plain cast would round up. 0 seconds gives
    // 2001-01-01T00:00:00Z.
    const double time = std::floor(seconds + from1970To2001);
    // Negated so that NaN is refused too; only a finite number may reach the cast.
    if (!(std::abs(time) <= year9999))
        return nullptr;
    const auto whole = static_cast<time_t>(time);
    tm date;
    char text[32];
    if (!gmtime_r(&whole, &date) || !std::strftime(text, sizeof(text), "%Y-%m-%dT%H:%M:%SZ", &date))
        return nullptr;
    return String::create(text);
}

/// Objects lie one after another; a table tells where each begins, and they refer to each other by number.
class Reader
{
public:
    // Keeps only a view, so the bytes must outlive the reader.
    explicit Reader(std::string_view bytes) : m_bytes(bytes) {}

    Object* readAll()
    {
        constexpr size_t trailerSize = 32;
        if (m_bytes.size() < 8 + trailerSize)
            return nullptr;
        const size_t trailer = m_bytes.size() - trailerSize;
        // The two sizes are taken as they come; number refuses those outside 1 to 8 when they are
        // used.
        m_offsetSize = static_cast<uint8_t>(m_bytes[trailer + 6]);
        m_referenceSize = static_cast<uint8_t>(m_bytes[trailer + 7]);
        // The check of the size above guarantees that these three reads succeed, so their results
        // are used without a test.
        m_objectCount = *number(trailer + 8, 8);
        const uint64_t top = *number(trailer + 16, 8);
        m_offsets = *number(trailer + 24, 8);
        return readObject(top, 0);
    }

private:
    struct Head
    {
        int kind;
        uint64_t count; ///< of bytes, characters or members
        uint64_t body;  ///< where they begin
    };

    bool has(uint64_t offset, uint64_t count) const
    {
        // Comparing with the rest of the file avoids offset + count, which could wrap around for
        // huge values and seem to fit.
        return offset <= m_bytes.size() && count <= m_bytes.size() - offset;
    }

    /// Big-endian, without sign.
    std::optional<uint64_t> number(uint64_t offset, uint64_t size) const
    {
        if (size < 1 || size > 8 || !has(offset, size))
            return std::nullopt;
        uint64_t value = 0;
        // The bytes 0x01 0x02 give 1 * 256 + 2 = 258.
        for (uint64_t i = 0; i < size; ++i)
            value = value << 8 | static_cast<uint8_t>(m_bytes[offset + i]);
        return value;
    }

    /// A count of 15 and more stands in a number of its own behind the first byte.
    std::optional<Head> readHead(uint64_t offset) const
    {
        const auto marker = number(offset, 1);
        if (!marker)
            return std::nullopt;
        const Head head = {static_cast<int>(*marker >> 4), *marker & 15, offset + 1};
        // Below kind 4 the low half is a size or a value, so 15 has no special meaning there.
        if (head.kind < 4 || head.count != 15)
            return head;
        const auto countMarker = number(head.body, 1);
        if (!countMarker || *countMarker >> 4 != 1)
            return std::nullopt;
        // The low half is a power of two: after 0x5F, the bytes 0x10 0x14 mean a count of 20 in
        // one byte, and the body begins 3 bytes after the offset.
        const uint64_t countSize = 1ull << (*countMarker & 15);
        const auto count = number(head.body + 1, countSize);
        if (!count)
            return std::nullopt;
        return Head{head.kind, *count, head.body + 1 + countSize};
    }

    std::optional<uint64_t> offsetOf(uint64_t object) const
    {
        // An object number no larger than the file, times an offset size of one byte, can't
        // overflow below. The table's end is checked by number.
        if (object >= m_objectCount || object > m_bytes.size())
            return std::nullopt;
        return m_offsets <= m_bytes.size() ? number(m_offsets + object * m_offsetSize, m_offsetSize) : std::nullopt;
    }

    Object* readObject(uint64_t object, int depth)
    {
        const auto offset = offsetOf(object);
        const auto head = offset ? readHead(*offset) : std::nullopt;
        // Limiting the count to the file size here keeps the later products, such as count * 2 *
        // m_referenceSize, from overflowing and slipping through has.
        if (!head || head->count > m_bytes.size() || depth > deepestNesting)
            return nullptr;
        // Counted at each reading, so an object that is named twice is charged twice.
        m_memory += valueSize + head->count;
        if (m_memory > mostMemory(m_bytes.size()))
            return nullptr;
        switch (head->kind)
        {
        case 0x0:
            // The byte 0x08 is false and 0x09 is true; other values of this kind are refused.
            return head->count == 8 || head->count == 9 ? String::create(head->count == 9 ? "1" : "0") : nullptr;
        case 0x1:
            return readInteger(*head);
        case 0x2:
            return readReal(*head);
        case 0x3:
            return readDate(*head);
        case 0x4:
            // Raw data becomes the same Base64 text that an XML list would contain.
            return has(head->body, head->count) ? String::create(encodeBase64(m_bytes.substr(head->body, head->count)))
                                                : nullptr;
        case 0x5:
            return has(head->body, head->count) ? String::create(m_bytes.substr(head->body, head->count)) : nullptr;
        case 0x6:
            return readUtf16(*head);
        case 0xA:
        case 0xC:
            return readArray(*head, depth);
        case 0xD:
            return readDictionary(*head, depth);
        default:
            return nullptr;
        }
    }

    Object* readInteger(const Head& head) const
    {
        const uint64_t size = 1ull << head.count;
        // Only numbers of 8 bytes have a sign; the rare ones of 16 carry theirs in the second half.
        const auto value = size == 16 ? number(head.body + 8, 8) : number(head.body, size);
        if (!value || !has(head.body, size))
            return nullptr;
        // One byte 0xFF gives "255", eight of them give "-1".
        return String::create(size == 8 ? std::to_string(static_cast<int64_t>(*value)) : std::to_string(*value));
    }

    std::optional<double> real(const Head& head) const
    {
        // The low half is again a power of two: 2 means a float of 4 bytes, 3 a double of 8.
        const auto bits = number(head.body, 1ull << head.count);
        if (bits && head.count == 2)
            return std::bit_cast<float>(static_cast<uint32_t>(*bits));
        if (bits && head.count == 3)
            return std::bit_cast<double>(*bits);
        return std::nullopt;
    }

    Object* readReal(const Head& head) const
    {
        const auto value = real(head);
        if (!value)
            return nullptr;
        // A float is written as a float: 0.1 stays "0.1", where the double would give
        // "0.10000000149011612".
        return String::create(head.count == 2 ? toText(static_cast<float>(*value)) : toText(*value));
    }

    Object* readDate(const Head& head) const
    {
        const auto value = real(head);
        return value ? dateText(*value) : nullptr;
    }

    Object* readUtf16(const Head& head) const
    {
        // The count is in units of 16 bits. Once this holds, the reads in the loop can't fail.
        if (!has(head.body, head.count * 2))
            return nullptr;
        std::u16string text;
        for (uint64_t i = 0; i < head.count; ++i)
            text += static_cast<char16_t>(*number(head.body + i * 2, 2));
        return String::create(toUtf8(text));
    }

    /// The object that a list names at a place.
    Object* readMember(const Head& head, uint64_t place, int depth)
    {
        // The callers have made sure that the reference lies within the file; the object number it
        // holds is checked by offsetOf.
        const auto object = number(head.body + place * m_referenceSize, m_referenceSize);
        return object ? readObject(*object, depth + 1) : nullptr;
    }

    Object* readArray(const Head& head, int depth)
    {
        if (!has(head.body, head.count * m_referenceSize))
            return nullptr;
        Array* const array = Array::create();
        for (uint64_t i = 0; i < head.count; ++i)
        {
            Object* const member = readMember(head, i, depth);
            // Returning in the middle is fine for ownership, as the pool releases the members read
            // so far.
            if (!member)
                return nullptr;
            array->addObject(member);
        }
        return array;
    }

    /// All keys come first, then all values.
    Object* readDictionary(const Head& head, int depth)
    {
        if (!has(head.body, head.count * 2 * m_referenceSize))
            return nullptr;
        Dictionary* const dictionary = Dictionary::create();
        for (uint64_t i = 0; i < head.count; ++i)
        {
            // Numbers and dates arrive as String too, so an integer 7 can serve as the key "7". A
            // list as key makes the cast null.
            const auto* const key = dynamic_cast<String*>(readMember(head, i, depth));
            // Of three entries, the key at place 0 has its value at place 3.
            Object* const value = readMember(head, head.count + i, depth);
            if (!key || !value)
                return nullptr;
            dictionary->setObject(value, key->text());
        }
        return dictionary;
    }

    std::string_view m_bytes;
    uint64_t m_offsetSize = 0;
    uint64_t m_referenceSize = 0;
    uint64_t m_objectCount = 0;
    uint64_t m_offsets = 0;
    size_t m_memory = 0;
};
}

Object* parseBinaryPropertyList(std::string_view bytes)
{
    return Reader(bytes).readAll();
}
}
