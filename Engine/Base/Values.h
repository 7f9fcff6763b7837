#pragma once

#include "Engine/Base/Geometry.h"
#include "Engine/Base/Object.h"

#include <string>
#include <string_view>
#include <vector>

namespace engine
{
/// The shortest text that reads back as the same number; numbers of everyday size come without an exponent.
std::string toText(double number);
std::string toText(float number);

/// A text that containers, scripts and property lists can hold.
class String : public Object
{
public:
    String() = default;
    explicit String(std::string_view text) : m_text(text) {}

    static String* create(const char* text);
    static String* create(std::string_view text);
    static String* create(const std::string& text) { return create(std::string_view(text)); }
    static String* create(const char* bytes, size_t count);
    static String* createWithFormat(const char* format, ...) __attribute__((format(printf, 1, 2)));

    const std::string& text() const { return m_text; }
    const char* c_str() const { return m_text.c_str(); }
    void setText(std::string_view text) { m_text = text; }

    /// What number the text begins with: "12abc" is 12, and no number is 0.
    int toInt() const;
    float toFloat() const { return static_cast<float>(toDouble()); }
    double toDouble() const;
    /// False for "", "0" and "false".
    bool toBool() const;

    Object* copyWithZone(void* zone) override;
    bool isEqual(const Object* other) const override;

private:
    std::string m_text;
};

/// A number or a truth as an object. The four kinds stay apart, as JSON and scripts tell them apart.
template <class Kind, class T> class Boxed : public Object
{
public:
    explicit Boxed(T value = {}) : m_value(value) {}
    static Kind* create(T value) { return autoreleased(new Kind(value)); }

    T getValue() const { return m_value; }
    void setValue(T value) { m_value = value; }

    Object* copyWithZone(void* /*zone*/) override { return new Kind(m_value); }
    bool isEqual(const Object* other) const override
    {
        const auto* const same = dynamic_cast<const Kind*>(other);
        return same && same->getValue() == m_value;
    }

private:
    T m_value;
};

class Integer : public Boxed<Integer, int>
{
public:
    using Boxed::Boxed;
};

class Float : public Boxed<Float, float>
{
public:
    using Boxed::Boxed;
};

class Double : public Boxed<Double, double>
{
public:
    using Boxed::Boxed;
};

class Boolean : public Boxed<Boolean, bool>
{
public:
    using Boxed::Boxed;
};

/// The points of a path.
class PointArray : public Object
{
public:
    static PointArray* create(int capacity = 0);

    void addPoint(const Point& point) { m_points.push_back(point); }
    int count() const { return static_cast<int>(m_points.size()); }
    /// The nearest end for an index outside; the origin when there are no points.
    Point pointAtIndex(int index) const;
    const std::vector<Point>& getPoints() const { return m_points; }

    Object* copyWithZone(void* zone) override;

private:
    std::vector<Point> m_points;
};
}
