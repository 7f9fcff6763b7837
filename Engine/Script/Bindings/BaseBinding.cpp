#include "Engine/Base/Array.h"
#include "Engine/Base/Color.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Set.h"
#include "Engine/Base/Values.h"
#include "Engine/Script/ScriptClass.h"

namespace engine
{
namespace
{
const auto object = ScriptClass<Object>("Engine", "Object")
                        .destructor()
                        .method("retain", &Object::retain)
                        .method("release", &Object::release)
                        .method("autorelease", &Object::autorelease)
                        .method("getRetainCount", &Object::getRetainCount)
                        .method("isEqual", &Object::isEqual);

const auto array = ScriptClass<Array, Object>("Engine", "Array")
                       .function("create", overload<int>(&Array::create), 0)
                       .function("create", overload<const Array*>(&Array::create))
                       .method("addObject", &Array::addObject)
                       .method("insertObject", &Array::insertObject)
                       .method("exchange", &Array::exchange)
                       .method("removeObject", &Array::removeObject)
                       .method("removeAt", &Array::removeAt)
                       .method("removeLast", &Array::removeLast)
                       .method("removeAll", &Array::removeAll)
                       .method("count", &Array::count)
                       .method("objectAtIndex", &Array::objectAtIndex)
                       .method("first", &Array::first)
                       .method("last", &Array::last)
                       .method("indexOf", &Array::indexOf)
                       .method("contains", &Array::contains);

const auto dictionary = ScriptClass<Dictionary, Object>("Engine", "Dictionary")
                            .function("create", overload<>(&Dictionary::create))
                            .function("create", overload<const Dictionary*>(&Dictionary::create))
                            .method("setObject", overload<Object*, long>(&Dictionary::setObject))
                            .method("setObject", overload<Object*, std::string_view>(&Dictionary::setObject))
                            .method("objectForKey", overload<long>(&Dictionary::objectForKey))
                            .method("objectForKey", overload<std::string_view>(&Dictionary::objectForKey))
                            .method("removeObjectForKey", overload<long>(&Dictionary::removeObjectForKey))
                            .method("removeObjectForKey", overload<std::string_view>(&Dictionary::removeObjectForKey))
                            .method("removeAll", &Dictionary::removeAll)
                            .method("addAll", &Dictionary::addAll)
                            .method("count", &Dictionary::count)
                            .method("allKeys", &Dictionary::allKeys);

const auto set = ScriptClass<Set, Object>("Engine", "Set")
                     .function("create", &Set::create)
                     .method("add", &Set::add)
                     .method("remove", &Set::remove)
                     .method("removeAll", &Set::removeAll)
                     .method("count", &Set::count)
                     .method("contains", &Set::contains)
                     .method("any", &Set::any);

const auto string = ScriptClass<String, Object>("Engine", "String")
                        .function("create", overload<const std::string&>(&String::create), "")
                        .method("text", &String::text)
                        .method("setText", &String::setText)
                        .method("toInt", &String::toInt)
                        .method("toFloat", &String::toFloat)
                        .method("toDouble", &String::toDouble)
                        .method("toBool", &String::toBool);

const auto integer = ScriptClass<Integer, Object>("Engine", "Integer")
                         .function("create", &Integer::create)
                         .method("getValue", &Integer::getValue)
                         .method("setValue", &Integer::setValue);

const auto single = ScriptClass<Float, Object>("Engine", "Float")
                        .function("create", &Float::create)
                        .method("getValue", &Float::getValue)
                        .method("setValue", &Float::setValue);

const auto twofold = ScriptClass<Double, Object>("Engine", "Double")
                         .function("create", &Double::create)
                         .method("getValue", &Double::getValue)
                         .method("setValue", &Double::setValue);

const auto boolean = ScriptClass<Boolean, Object>("Engine", "Boolean")
                         .function("create", &Boolean::create)
                         .method("getValue", &Boolean::getValue)
                         .method("setValue", &Boolean::setValue);

const auto pointArray = ScriptClass<PointArray, Object>("Engine", "PointArray")
                            .function("create", &PointArray::create, 0)
                            .method("addPoint", &PointArray::addPoint)
                            .method("count", &PointArray::count)
                            .method("pointAtIndex", &PointArray::pointAtIndex);

// Lua finds operators under these names.

const auto point = ScriptClass<Point>("Engine", "Point")
                       .constructor<float, float>(0, 0)
                       .field("x", &Point::x)
                       .field("y", &Point::y)
                       .method(".add", [](const Point& a, const Point& b) { return a + b; })
                       .method(".sub", [](const Point& a, const Point& b) { return a - b; })
                       .method(".mul", [](const Point& a, float factor) { return a * factor; })
                       .method(".eq", [](const Point& a, const Point& b) { return a == b; })
                       .method("length", &Point::length)
                       .method("distance", &Point::distance)
                       .method("midpoint", &Point::midpoint);

const auto size = ScriptClass<Size>("Engine", "Size")
                      .constructor<float, float>(0, 0)
                      .field("width", &Size::width)
                      .field("height", &Size::height)
                      .method(".mul", [](const Size& a, float factor) { return a * factor; })
                      .method(".eq", [](const Size& a, const Size& b) { return a == b; });

const auto rect = ScriptClass<Rect>("Engine", "Rect")
                      .constructor<float, float, float, float>(0, 0, 0, 0)
                      .field("origin", &Rect::origin)
                      .field("size", &Rect::size)
                      .method(".eq", [](const Rect& a, const Rect& b) { return a == b; })
                      .method("minX", &Rect::minX)
                      .method("midX", &Rect::midX)
                      .method("maxX", &Rect::maxX)
                      .method("minY", &Rect::minY)
                      .method("midY", &Rect::midY)
                      .method("maxY", &Rect::maxY)
                      .method("contains", &Rect::contains)
                      .method("intersects", &Rect::intersects);

const auto color3 = ScriptClass<Color3B>("Engine", "Color3B")
                        .constructor<uint8_t, uint8_t, uint8_t>(255, 255, 255)
                        .field("r", &Color3B::r)
                        .field("g", &Color3B::g)
                        .field("b", &Color3B::b)
                        .method(".eq", [](const Color3B& a, const Color3B& b) { return a == b; });

const auto color4 = ScriptClass<Color4B>("Engine", "Color4B")
                        .constructor<uint8_t, uint8_t, uint8_t, uint8_t>(255, 255, 255, 255)
                        .field("r", &Color4B::r)
                        .field("g", &Color4B::g)
                        .field("b", &Color4B::b)
                        .field("a", &Color4B::a)
                        .method(".eq", [](const Color4B& a, const Color4B& b) { return a == b; });

const auto color4f = ScriptClass<Color4F>("Engine", "Color4F")
                         .constructor<float, float, float, float>(1, 1, 1, 1)
                         .field("r", &Color4F::r)
                         .field("g", &Color4F::g)
                         .field("b", &Color4F::b)
                         .field("a", &Color4F::a);

const auto blend = ScriptClass<BlendFunc>("Engine", "BlendFunc")
                       .constructor<unsigned, unsigned>(1, 0x0303)
                       .field("source", &BlendFunc::source)
                       .field("destination", &BlendFunc::destination);
}
}
