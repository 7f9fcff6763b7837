#pragma once

namespace Zentik
{
/// The errors of transfers: Base and the HTTP status, or without an answer, NoAnswer and the number that curl gives.
namespace HttpError
{
enum : int
{
    Base = 1021000,
    NoAnswer = Base + 600,
    NotStored = NoAnswer + 23 ///< no room for what arrives
};
}
}
