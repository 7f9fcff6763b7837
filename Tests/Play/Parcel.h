/*
 * Packs values one after another into a string of bytes and takes them out again. Plain data goes
 * in as it lies in memory, so both sides need the same types with the same layout. Nothing in the
 * bytes tells what they are: take() must name the types in the order of the put() calls.
 */
#pragma once

#include <cstring>
#include <stdexcept>
#include <string>
#include <type_traits>
#include <vector>

/// Values on their way between two processes of the same program: texts, plain data, and lists of these.
class Parcel
{
public:
    explicit Parcel(std::string bytes = {}) : m_bytes(std::move(bytes)) {}

    const std::string& getBytes() const { return m_bytes; }

    template <class T> void put(const T& value)
    {
        static_assert(std::is_trivially_copyable_v<T> && !std::is_pointer_v<T>, "this can't leave the process");
        m_bytes.append(reinterpret_cast<const char*>(&value), sizeof(value));
    }
    void put(const std::string& text)
    {
        // The length goes first, so that a text may hold any bytes, zeros included.
        put(text.size());
        m_bytes += text;
    }
    template <class T> void put(const std::vector<T>& list)
    {
        put(list.size());
        for (const T& value : list)
            put(value);
    }

    /// In the order in which they were put.
    template <class T> T take()
    {
        T value{};
        takeTo(value);
        return value;
    }

private:
    const char* skip(size_t size)
    {
        // Compares with what is left instead of adding to m_taken, as a sum with a wrong, huge
        // size could wrap around.
        if (size > m_bytes.size() - m_taken)
            throw std::runtime_error("a parcel holds less than expected");
        m_taken += size;
        return m_bytes.data() + m_taken - size;
    }
    template <class T> void takeTo(T& value)
    {
        static_assert(std::is_trivially_copyable_v<T>);
        std::memcpy(&value, skip(sizeof(value)), sizeof(value));
    }
    void takeTo(std::string& text)
    {
        const auto size = take<size_t>();
        text.assign(skip(size), size);
    }
    template <class T> void takeTo(std::vector<T>& list)
    {
        // Grows one by one, so a wrong count ends in skip()'s exception and not in one huge
        // allocation.
        for (auto left = take<size_t>(); left; --left)
            list.push_back(take<T>());
    }

    std::string m_bytes;
    size_t m_taken = 0;
};
