#pragma once

namespace Zentik
{
class IDataObject;
}
class CSeafoodConfig;

/// Reads the recipes of the seafood house and what it is making.
class GetInitData_SeefoodHouse
{
public:
    static void parse(Zentik::IDataObject* section);

protected:
    static void parseSeafoodSetting(Zentik::IDataObject* setting);
    static void parseSeafoodConfig(Zentik::IDataObject* recipes);
    /// Whether the rare product is right.
    static bool parseRare(Zentik::IDataObject* product, int index, int seafoodId, CSeafoodConfig& out);
    static void parseSeafoodProcessingState(Zentik::IDataObject* queue);
};
