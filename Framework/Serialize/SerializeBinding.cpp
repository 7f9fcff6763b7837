/*
 * Describes document nodes, their dictionary members and ParseUtils to the script engine, all
 * under the name "Serialize". Each description is a constant at namespace scope, so its chain of
 * calls runs while the program's static objects are set up, and no function here has to be called
 * for it. The node methods are given as pointers to virtual methods, so a call through them ends
 * in the class of the actual node, whichever format it has.
 */
#include "Engine/Base/Dictionary.h"
#include "Engine/Script/ScriptClass.h"
#include "Framework/Serialize/IDataObject.h"
#include "Framework/Serialize/ParseUtils.h"

using namespace engine;

namespace Zentik
{
namespace
{
// Scripts get these from currDictMember while they walk a dictionary, and reach the name and the
// value as nodes.
const auto member = ScriptClass<IDataDictMember, Object>("Serialize", "IDataDictMember")
                        .method("key", &IDataDictMember::key)
                        .method("value", &IDataDictMember::value);

// Names such as getBool have a form for the node itself and one for a member by key; overload
// picks one by its parameter types, as the bare name would be ambiguous. A value after the pointer
// has the type of the method's last parameter, the fallback. The tryGet methods and serialize are
// not in this table. The position of a dictionary walk is kept in the node, so two nested walks
// over the same node would disturb each other.
const auto object = ScriptClass<IDataObject, Object>("Serialize", "IDataObject")
                        .method("hasKey", &IDataObject::hasKey)
                        .method("isString", &IDataObject::isString)
                        .method("getString", overload<>(&IDataObject::getString))
                        .method("getString", overload<const char*, const char*>(&IDataObject::getString), "")
                        .method("isBool", &IDataObject::isBool)
                        .method("getBool", overload<bool>(&IDataObject::getBool), false)
                        .method("getBool", overload<const char*, bool>(&IDataObject::getBool), false)
                        .method("isInt32", &IDataObject::isInt32)
                        .method("getInt32", overload<int32_t>(&IDataObject::getInt32), 0)
                        .method("getInt32", overload<const char*, int32_t>(&IDataObject::getInt32), 0)
                        .method("isInt64", &IDataObject::isInt64)
                        .method("getInt64", overload<int64_t>(&IDataObject::getInt64), 0)
                        .method("getInt64", overload<const char*, int64_t>(&IDataObject::getInt64), 0)
                        .method("isDouble", &IDataObject::isDouble)
                        .method("getDouble", overload<double>(&IDataObject::getDouble), 0.0)
                        .method("getDouble", overload<const char*, double>(&IDataObject::getDouble), 0.0)
                        .method("getObject", &IDataObject::getObject)
                        .method("isArray", &IDataObject::isArray)
                        .method("arraySize", &IDataObject::arraySize)
                        .method("getArrayObject", overload<int>(&IDataObject::getArrayObject))
                        .method("getArrayObject", overload<const char*, int>(&IDataObject::getArrayObject))
                        .method("getArraySize", &IDataObject::getArraySize)
                        .method("isDictionary", overload<>(&IDataObject::isDictionary))
                        .method("isDictionary", overload<const char*>(&IDataObject::isDictionary))
                        .method("dictSize", &IDataObject::dictSize)
                        .method("dictBegin", &IDataObject::dictBegin)
                        .method("dictEnd", &IDataObject::dictEnd)
                        .method("dictNext", &IDataObject::dictNext)
                        .method("currDictMember", &IDataObject::currDictMember);

// Both are static, so they are registered as functions with plain pointers, and no base class is
// named.
const auto conversion = ScriptClass<ParseUtils>("Serialize", "ParseUtils")
                            .function("parse", &ParseUtils::parse)
                            .function("parseDict", &ParseUtils::parseDict);
}
}
