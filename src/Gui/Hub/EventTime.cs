/*
 * Turns a number of hours into a translated phrase and colours the label by urgency, with the
 * amount rounded down to whole weeks, days or hours.
 */
namespace Vornhale.Gui;

/// <summary>How long an event stays open, in words.</summary>
public sealed class EventTime
{
    public string weeksText = "TIME_REMAINING_WEEKS", weekText = "TIME_REMAINING_WEEK", daysText = "TIME_REMAINING_DAYS", dayText = "TIME_REMAINING_DAY";
    public string hoursText = "TIME_REMAINING_HOURS", closingText = "TIME_REMAINING_CLOSING";
    public Colour normalColor = Colour.White, urgentColor = Colour.White;

    const int Day = 24, Week = 7 * Day;

    public void Write(Label? label, int hours)
    {
        if (label is null) return;
        // The first matching arm wins, so int.MaxValue has to stand before the weeks. 336 hours
        // give 2 weeks, 335 give one week, 50 give 2 days, 47 give one day, and 1 or less gives
        // the closing text.
        label.text = hours switch
        {
            int.MaxValue => "DEV unlocked!",
            >= 2 * Week => Text(weeksText, hours / Week),
            >= Week => Text(weekText, 1),
            >= 2 * Day => Text(daysText, hours / Day),
            >= Day => Text(dayText, 1),
            >= 2 => Text(hoursText, hours),
            _ => Text(closingText, hours),
        };
        label.colour = hours >= Day ? normalColor : urgentColor;
    }

    static string Text(string term, int count) => GUIUtils.GetTermTranslation(term, count.ToString("N0", Localisation.NumberFormat));
}
