/*
 * Names the stages of an opening; zero is Opening, so ViewOperator sets Closed explicitly at its
 * start.
 */
namespace Tervin.Palvo.View;

public enum ViewState
{
    Opening = 0,
    Opened = 1,
    Closing = 2,
    Closed = 3,
}
