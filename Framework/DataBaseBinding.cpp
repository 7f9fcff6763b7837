/*
 * Makes DataBase available to scripts by registering the class, its engine base, a constructor and
 * the methods that scripts may call.
 */
#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Script/ScriptClass.h"
#include "Framework/DataBase.h"

// The registration runs while this static object is initialised, so no code has to call it. Where
// DataBase has several methods of one name, engine::overload picks one by its parameters, because
// the plain address would be ambiguous. The -1 equals the default of the C++ constructor, which
// gives a table of three elements.
static const auto binding =
    engine::ScriptClass<DataBase, engine::Object>("Game", "DataBase")
        .constructor<int>(-1)
        .method("setIntValue", &DataBase::setIntValue)
        .method("setLongValue", &DataBase::setLongValue)
        .method("setFloatValue", &DataBase::setFloatValue)
        .method("setBoolValue", &DataBase::setBoolValue)
        .method("setStringValue", &DataBase::setStringValue)
        .method("setPropertyByName", engine::overload<const char*, const char*>(&DataBase::setPropertyByName))
        .method("setCCArray", &DataBase::setCCArray)
        .method("setCCDict", &DataBase::setCCDict)
        .method("getIntValue", &DataBase::getIntValue)
        .method("getLongValue", &DataBase::getLongValue)
        .method("getFloatValue", &DataBase::getFloatValue)
        .method("getBoolValue", &DataBase::getBoolValue)
        .method("getStringValue", &DataBase::getStringValue)
        .method("getPropertyByName", engine::overload<const char*>(&DataBase::getPropertyByName))
        .method("getCCArray", &DataBase::getCCArray)
        .method("getCCDict", &DataBase::getCCDict)
        .method("objectForKey", engine::overload<const std::string&>(&DataBase::objectForKey))
        .method("toDict", &DataBase::toDict)
        .method("getDicValue", &DataBase::getDicValue)
        .method("getDicValueFromArray", &DataBase::getDicValueFromArray);
