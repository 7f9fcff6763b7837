#pragma once

namespace Zentik
{
class IDataObject;
}

/// Reads what is in the mystery boxes.
class GetInitData_MysteryBox
{
public:
    static void parse(Zentik::IDataObject* section);
};
