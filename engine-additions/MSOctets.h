/*
 * Keeps raw bytes in one vector, whose size is the number of bytes written and whose capacity is
 * room ahead. Pointers from Data, Begin and End last only until the bytes move, as they may when
 * the buffer grows.
 */
#pragma once

#include <cstddef>
#include <vector>

/// A growing buffer of bytes.
class MSOctets
{
public:
    MSOctets() = default;
    // Sets room aside only: the size stays 0.
    explicit MSOctets(size_t capacity) { Reserve(capacity); }
    MSOctets(const void* bytes, size_t count) { Replace(bytes, count); }

    const char* Data() const { return m_bytes.data(); }
    const char* Begin() const { return Data(); }
    const char* End() const { return Data() + Size(); }
    size_t Size() const { return m_bytes.size(); }
    size_t Capacity() const { return m_bytes.capacity(); }
    bool Empty() const { return m_bytes.empty(); }

    // The capacity stays for the next filling.
    void Clear() { m_bytes.clear(); }
    /// Grows in doubling steps.
    void Reserve(size_t capacity);
    /// Takes bytes out.
    void Erase(size_t from, size_t to);
    void Swap(MSOctets& other) { m_bytes.swap(other.m_bytes); }
    void Replace(const void* bytes, size_t count);
    void PushBack(const void* bytes, size_t count);

private:
    std::vector<char> m_bytes;
};
