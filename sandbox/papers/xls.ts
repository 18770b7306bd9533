const cell = (value: string | number) =>
  `<Cell><Data ss:Type="${typeof value === 'number' ? 'Number' : 'String'}">${value}</Data></Cell>`;

/** Makes a table for Excel, in the form that is one readable text. */
export const xlsOf = (rows: (string | number)[][]) => () =>
  Buffer.from(
    `<?xml version="1.0"?><?mso-application progid="Excel.Sheet"?>
<Workbook xmlns="urn:schemas-microsoft-com:office:spreadsheet" xmlns:ss="urn:schemas-microsoft-com:office:spreadsheet">
<Worksheet ss:Name="1"><Table>
${rows.map((row) => `<Row>${row.map(cell).join('')}</Row>`).join('\n')}
</Table></Worksheet></Workbook>`,
  );
