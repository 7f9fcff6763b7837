#pragma once

namespace engine
{
class Dictionary;
class Object;
}

namespace Zentik
{
class IDataObject;
}

/// Turns parsed documents into engine dictionaries, arrays and strings.
class ParseUtils
{
public:
    /// Autoreleased; null for null.
    static engine::Object* parse(Zentik::IDataObject* object);
    /// Adds the members to the dictionary. False when the node is no dictionary.
    static bool parseDict(Zentik::IDataObject* object, engine::Dictionary* dictionary);
};
