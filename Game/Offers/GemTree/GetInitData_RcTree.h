#pragma once

namespace Zentik
{
class IDataObject;
}

/// Reads the tree that grows premium currency.
class GetInitData_RcTree
{
public:
    static void parse(Zentik::IDataObject* section);

protected:
    static void parseSetting(Zentik::IDataObject* setting);
    static void parseData(Zentik::IDataObject* data);
};
