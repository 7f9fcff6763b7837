/*
 * Copies a tree of nodes into engine objects, where arrays and dictionaries keep their shape and
 * everything else becomes a string. parse and parseDict call each other for nested dictionaries,
 * so the recursion goes as deep as the document.
 */
#include "Framework/Serialize/ParseUtils.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Framework/Serialize/DataRange.h"

using namespace engine;

Object* ParseUtils::parse(Zentik::IDataObject* object)
{
    if (!object)
        return nullptr;
    if (object->isArray())
    {
        Array* const array = Array::create(object->arraySize());
        for (int i = 0; i < object->arraySize(); ++i)
            array->addObject(parse(object->getArrayObject(i)));
        return array;
    }
    // Numbers and truths lose their kind here: the number 5 becomes the string "5".
    if (!object->isDictionary())
        return String::create(object->getString());

    Dictionary* const dictionary = Dictionary::create();
    parseDict(object, dictionary);
    return dictionary;
}

bool ParseUtils::parseDict(Zentik::IDataObject* object, Dictionary* dictionary)
{
    if (!object || !dictionary || !object->isDictionary())
        return false;
    for (const auto [key, value] : Zentik::DataMembers(object))
        dictionary->setObject(parse(value), key);
    return true;
}
